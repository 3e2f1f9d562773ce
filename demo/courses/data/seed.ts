/** An education app as an editor would write it down. */
export interface Seed {
  id: string
  title: string
  /** The first letter of its title in pinyin, or "#" */
  letter: string
  /** An object of the emoji set and the colour behind it */
  icon: string
  /** By their second level, where they have one */
  subjects: string[]
  /** A second-level course kind */
  kind: string
  ages: [lower: number, upper: number]
  /** About what its raters give it, from 0 to 10; 0 for an app that nobody has rated */
  reputation: number
  tags: string[]
  /** The sentence that its introduction opens with */
  pitch: string
  maker?: string
  /** The ids of its goods in the mall */
  goods?: string[]
  isKeptFromComparison?: boolean
  /** No list offers it any more, and nothing can be written about it. */
  isWithdrawn?: boolean
}

type Facts = [id: string, title: string, letter: string, icon: string, reputation: number, maker?: string]
type Course = [subjects: string, kind: string, lowerAge: number, upperAge: number, tags: string]

/** Subjects and tags are each parted by blanks. */
export function app(facts: Facts, course: Course, pitch: string, more?: Partial<Seed>): Seed {
  const [id, title, letter, icon, reputation, maker] = facts
  const [subjects, kind, lowerAge, upperAge, tags] = course
  return {
    ...{ id, title, letter, icon, reputation, maker, kind, pitch },
    subjects: subjects.split(' ').filter(Boolean),
    ages: [lowerAge, upperAge],
    tags: tags.split(' '),
    ...more,
  }
}

export const iconOf = ({ icon }: Seed) => `demo/app/${icon}.svg`
