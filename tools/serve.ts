import { readFile } from "node:fs/promises"
import { createServer, type Server } from "node:http"
import { extname, join, normalize } from "node:path"

const types: Record<string, string> = {
  ".html": "text/html; charset=utf-8",
  ".js": "text/javascript; charset=utf-8",
  ".json": "application/json",
  ".woff2": "font/woff2",
}

/** Serves a folder on the loopback address, as any web host would. */
export function serveFolder(folder: string, port: number): Promise<Server> {
  const server = createServer((request, response) => {
    const path = normalize(decodeURIComponent(new URL(request.url!, "http://localhost").pathname))
    readFile(join(folder, path === "/" ? "index.html" : path)).then(
      content => response.setHeader("Content-Type", types[extname(path) || ".html"] ?? "").end(content),
      () => response.writeHead(404).end(),
    )
  })
  return new Promise((done, fail) => server.once("error", fail).listen(port, "localhost", () => done(server)))
}
