import type { Reply } from "./reply"

/** Shown instead of the publisher's support pages and shop. */
export const publisherPage: Reply = {
  status: 200,
  type: "text/html; charset=utf-8",
  body: `<!doctype html>
<html lang="en">
  <head>
    <meta name="viewport" content="width=device-width, initial-scale=1" />
    <title>Paper Realm</title>
    <style>
      :root { color-scheme: light dark }
      body { max-width: 30em; margin: 2em auto; padding: 0 1em; font: 1.1em/1.5 system-ui, sans-serif }
    </style>
  </head>
  <body>
    <p>This link leads to a page of the game's publisher. The local game has no such page. You can close this tab.</p>
    <p lang="de">
      Dieser Link führt zu einer Seite des Herausgebers. Das lokale Spiel hat keine solche Seite. Du kannst diesen Tab
      schließen.
    </p>
  </body>
</html>
`,
}
