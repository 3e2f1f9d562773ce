/** A parent's record of learning with one education app. Its entries lie among the articles. */
export const diaryBooks = [
  { id: 'd20', by: '10019', title: '宁宁的画画日记', app_id: 'a2', cost: 19900, star: 10 },
  { id: 'd30', by: '10001', title: '小满的共读日记', app_id: 'a30', cost: 9900, star: 8 },
  { id: 'd40', by: '10014', title: '小夏的数学闯关日记', app_id: 'a1', cost: 19900, star: 8 },
]
