/**
 * Downloads a file again, and replaces the copy in the browser's cache: after an interrupted download, some browsers
 * keep a part of the file. Rejects if the network fails.
 */
export async function renewFile(url: string): Promise<{ status: number; response: ArrayBuffer }> {
  const answer = await fetch(url, { cache: "reload" })
  return { status: answer.status, response: await answer.arrayBuffer() }
}
