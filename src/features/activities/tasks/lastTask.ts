let lastTaskId: number | string | undefined

export function setLastTask(taskId: number | string) {
  lastTaskId = taskId
}

/** Announces the reward of the task that the user last set out for, once it is reached. */
export async function checkLastTask() {
  if (!lastTaskId) return
  const { check } = await import('./taskWatcher')
  await check(lastTaskId)
}
