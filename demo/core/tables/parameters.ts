/** Limits and settings that the screens read by number. */
export const parameters: Record<number, number> = {
  1010: 12, // longest nickname
  1015: 6, // shortest password
  1016: 16, // longest password
  1020: 200, // widest picture in a comment, px
  2010: 10, // entries a page of an essay collection
  2109: 5, // shortest title
  2110: 40, // longest title
  2111: 10000, // longest text of a thread
  2115: 500, // read by no screen
  2116: 9, // read by no screen
  2123: 30, // pictures of a thread
  2125: 2, // shortest title of a vote
  2126: 50, // longest title of a vote
  2127: 1, // shortest option of a vote
  2128: 40, // longest option of a vote
  2129: 20, // options of a vote
  2130: 5, // votes of a thread
  2131: 3000, // longest reply in the reader
  2132: 5, // lines to which a reply box grows
  2140: 6, // lines of a comment before it folds
  2170: 20, // read by no screen
  2200: 200, // longest reply to a comment; also the replies that a visitor may see
  2401: 5000, // longest text of a question or a review
  2402: 10000, // longest text of an answer
  2411: 9, // pictures of a question
  2412: 30, // pictures of an answer
  2702: 10, // recent searches of the school tools
  2904: 3, // articles and goods in the combined search results
  2905: 3, // threads in the combined search results
  2906: 3, // users in the combined search results
  2907: 3, // diary books in the combined search results
  3051: 24, // hours to buy a gift package
  3100: 5, // apps in one comparison
  6002: 10, // recent searches
  6300: 1000, // longest review
  6400: 6, // pictures of a feedback
  6501: 5, // coins for the review of an order up to the threshold 7400
  6502: 10, // coins for the review of a larger order
  6608: 3, // age for which the study coach shows lessons before there is a child
  6901: 100, // coins per yuan
  6902: 20, // pictures of a review written in the editor
  6930: 9, // pictures of a review
  7001: 1, // share of a goods' margin that coins may pay: this …
  7002: 2, // … of so many
  7400: 50, // orders above so many yuan earn more coins for their review
  7401: 2, // coins for a text, small order
  7402: 5, // coins for a text, large order
  7403: 3, // coins for pictures, small order
  7404: 5, // coins for pictures, large order
  7701: 3, // shortest video, s
  7703: 100, // longest profile text
  7704: 300, // longest video, s
  7802: 5, // smallest bounty, yuan
  7803: 100, // largest bounty, yuan
  7901: 2, // shortest title of a diary entry
  7902: 40, // longest title of a diary entry
  8000: 3, // course goods before the list folds
  8013: 500, // largest video, MB
  8029: 10, // apps viewed lately
}
