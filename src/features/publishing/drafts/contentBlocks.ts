import { type ContentBlock, readBlocks } from '@/core/content/blocks/contentText'
import { getVideoCover, getVoteCover } from '@/core/content/blocks/covers'
import type { Thumbnail } from '@/core/content/records'
import { getAppConfigSync } from '@/core/server/config'
import { getUpImageFullUrl } from '@/core/server/pictures'
import type { VoteInfo } from '../records'
import { queryVote } from '../vote/voteMgr'

/** A piece of a text that is being written. Media keep the stored path of their picture once it is known. */
export type EditorContentItem =
  | { type: 'text'; data: string }
  /** `data` is the address of the picture */
  | { type: 'image'; data: string; remoteUrl?: string }
  /** `tempCover` stands for the video in the text field */
  | { type: 'video'; videoId: string; cover: string; tempCover: string; remoteUrl?: string }
  | { type: 'vote'; voteId: string; voteCover: string; title?: string }

/** The text as the server keeps it. */
export const switchContentToHtml = (contents: EditorContentItem[]) => JSON.stringify(contents.map(toBlock))

function toBlock(item: EditorContentItem): ContentBlock {
  switch (item.type) {
    case 'text':
      return { type: 't_0', content: item.data.trim() }
    case 'image':
      return { type: 'p_0', content: storedPath(item) }
    case 'video':
      return { type: 'edu-video', content: item.videoId, cover: storedPath(item) }
    case 'vote':
      return { type: 'edu_vote', content: item.voteId }
  }
}

/** What lists show of a text without reading it. */
export const pickThumbnails = (contents: EditorContentItem[]) =>
  contents.flatMap((item): Thumbnail[] => {
    if (item.type === 'image') return [storedPath(item)]
    return item.type === 'video' ? [{ type: 'video', url: storedPath(item) }] : []
  })

/** Pictures from other hosts have no stored path and keep their address. */
function storedPath(item: Extract<EditorContentItem, { type: 'image' | 'video' }>): string {
  const { upImageBaseUrl = '' } = getAppConfigSync()
  const address = item.type === 'image' ? item.data : item.cover
  return item.remoteUrl ?? (address.startsWith(upImageBaseUrl) ? address.slice(upImageBaseUrl.length) : address)
}

/** Takes a stored text in for editing; null when a draft could not give back all that it holds. */
export async function switchHtmlToContent(contentHtml: string): Promise<EditorContentItem[] | null> {
  const blocks = readBlocks(contentHtml)
  if (!blocks) return null
  const votes = await votesIn(blocks)
  const items = await Promise.all(blocks.map((block) => toItem(block, votes)))
  return items.every((item) => item !== null) ? items : null
}

/** Only their titles are needed, so the text can be edited without them. */
async function votesIn(blocks: ContentBlock[]) {
  const ids = blocks.flatMap((block) => (block.type === 'edu_vote' ? block.content : []))
  return (ids.length > 0 && (await queryVote(ids))) || []
}

async function toItem(block: ContentBlock, votes: VoteInfo[]): Promise<EditorContentItem | null> {
  switch (block.type) {
    case 't_0':
      return { type: 'text', data: block.content }
    case 'p_0':
      return { type: 'image', data: getUpImageFullUrl(block.content), remoteUrl: block.content }
    case 'edu-video': {
      const cover = await getVideoCover(block.content)
      return { type: 'video', videoId: block.content, cover, tempCover: cover, remoteUrl: block.cover }
    }
    case 'edu_vote': {
      const title = votes.find(({ vote_id }) => vote_id === block.content)?.title
      return { type: 'vote', voteId: block.content, voteCover: await getVoteCover(block.content), title }
    }
    default:
      return null
  }
}

export const checkConentHtmlEmpty = (contents: EditorContentItem[]) =>
  contents.every((item) => item.type === 'text' && !item.data.trim())

/** The characters of the text as it is stored, line breaks included. */
export const textLength = (contents: EditorContentItem[]) =>
  contents.reduce((length, item) => length + (item.type === 'text' ? item.data.trim().length : 0), 0)
