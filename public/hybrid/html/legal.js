// Jumps without an entry in the history: in the app, "back" leaves the document at once.
document.addEventListener('click', (event) => {
  const link = event.target.closest('a[href^="#"]')
  if (!link) return
  event.preventDefault()
  const heading = document.querySelector(link.hash)
  heading.focus({ preventScroll: true })
  heading.scrollIntoView()
})
