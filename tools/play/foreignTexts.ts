import { readFileSync } from "node:fs"
import { gameServers } from "../../world/http/loginCentre"
import { filesIn } from "../files"

/** Returns a function that detects texts in another language: by Chinese characters, or by the texts in `content`. */
export function foreignTexts(language: string): (text: string) => boolean {
  // Servers have the same name in all languages.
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
    // Only the sample sheets of the kit use these texts.
    if (file.endsWith("/kitSheets.json")) continue
    const rows: unknown = JSON.parse(readFileSync(file, "utf8"))
    // Here, English texts are the keys and German texts the values.
    if (file.startsWith("content/screenText/"))
      learn(Object.entries(rows as Record<string, string>).map(([en, de]) => ({ en, de })))
    else learn(rows)
  }
  return text => /\p{Script=Han}/u.test(text) || (others.has(text) && !own.has(text))
}
