import { readFileSync } from "node:fs"
import { gameServers } from "../../world/http/loginCentre"
import { filesIn } from "../files"

/** Tells whether a text is of another language than the one played in: by its letters, or by the game's own texts. */
export function foreignTexts(language: string): (text: string) => boolean {
  // Servers have one name in all languages.
  const own = new Set(["", ...gameServers.map(({ name }) => name)])
  const others = new Set<string>()
  const learn = (value: unknown) => {
    if (!value || typeof value !== "object") return
    const texts = value as Record<string, unknown>
    if (typeof texts.en === "string" && typeof texts.de === "string")
      for (const code of ["en", "de"]) (code === language ? own : others).add(texts[code] as string)
    else for (const inner of Object.values(value)) learn(inner)
  }
  for (const file of filesIn("content", /\.json$/)) {
    // The kit's sample sheet says what no screen does.
    if (file.endsWith("/kitSheets.json")) continue
    const rows: unknown = JSON.parse(readFileSync(file, "utf8"))
    // Texts of screens stand as English to German.
    if (file.startsWith("content/screenText/"))
      learn(Object.entries(rows as Record<string, string>).map(([en, de]) => ({ en, de })))
    else learn(rows)
  }
  return text => /\p{Script=Han}/u.test(text) || (others.has(text) && !own.has(text))
}
