/** In Unix seconds, as all instants of the server are */
export const now = () => Math.floor(Date.now() / 1000)
