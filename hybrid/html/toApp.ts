/**
 * Hands something to the app that shows this page in a frame. It may run under another address than this page; what is sent
 * is known to whoever shows the page.
 */
export const postToApp = (message: object) => parent.postMessage(message, '*')
