/**
 * `npm run translate -- fr`: writes the game's texts to `content/translations/fr.csv`, a table for spreadsheets.
 * The last column is for the translations. Those that exist are kept.
 *
 * It prints how many are missing, which ones have errors, and which ones are too long for their screen.
 */
import type { PrefabNode } from "../src/engine/Prefab"
import { isReadable } from "../src/ui/kit/text"
import { compilePrefabs } from "./build/compilePrefabs"
import { furtherLanguages, Texts, type TranslatedText } from "./build/contentTexts"
import { writeGoods } from "./build/goods"
import { writeTextKeys } from "./build/textKeys"
import { Translations } from "./build/translations"
import { readContent } from "./content"
import { filesIn } from "./files"

const [code = ""] = process.argv.slice(2)
if (!furtherLanguages.includes(code)) fail(`npm run translate -- LANGUAGE, one of ${furtherLanguages.join(", ")}`)

writeGoods()
writeTextKeys()
const { content, german } = await readContent("content")
content.faults.throwIfAny()
const screenTexts = new Texts("fromText")
// Players don't see the sheets, which show the parts of the interface kit.
const screens = filesIn("src", /\.prefab\.tsx$/).filter(file => !file.startsWith("src/ui/kit/sheets/"))
const prefabs = await compilePrefabs(screens, english => screenTexts.idOf(english), german)
const errors = prefabs.flatMap(({ error }) => error ?? [])
if (errors.length) fail(errors.join("\n"))

const file = `content/translations/${code}.csv`
const translations = new Translations(file)
if (!translations.isReadable) fail(translations.faults.join("\n"))
const onScreens = new Map([...content.uiTexts.translatable(german), ...screenTexts.translatable(german)])
const texts = [
  ...onScreens.values(),
  ...content.ownTexts.translatable().values(),
  ...content.texts.translatable().values(),
].filter(text => text.en && !text[code] && hasWords(text))
const { all, missing, outdated } = translations.write(texts)

const labels = prefabs.flatMap(({ file, tree }) => tooLong(tree!).map(label => [file, ...label] as const))
// The narrowest label of each text comes last, and replaces the others.
const narrowest = new Map(labels.sort((a, b) => b[2] - a[2]).map(label => [label[1], label]))
for (const [text, [file, , width, height]] of narrowest)
  console.log(`"${text}" doesn't fit into ${Math.round(width)} x ${Math.round(height)} in ${file}`)
// Reads the file again, because its rows may have moved.
for (const fault of new Translations(file).faults) console.log(fault)
console.log(`${file}: missing translations: ${missing} of ${all}`)
if (outdated) console.log(`translations of texts that have changed, at the end of the file: ${outdated}`)

function fail(message: string): never {
  console.error(message)
  process.exit(1)
}

function hasWords({ en, de }: TranslatedText): boolean {
  return /\p{L}/u.test((en + de).replace(/%[sd]/g, ""))
}

/** Returns the translations that don't fit into their labels, with the width and height of the label. */
function tooLong({ components = [], children = [], width = 0, height = 0 }: PrefabNode): [string, number, number][] {
  const found = components.flatMap((component): [string, number, number][] => {
    if (component.type !== "UILabel" || component.overflow === "resizeHeight") return []
    const text = onScreens.get(component.LanguageNo ?? 0)
    const { fontSize = 0, bold, lineHeight } = component
    const translation = text && translations.find(text)
    if (!translation || isReadable(translation, { fontSize, bold, lineHeight }, { width, height })) return []
    return [[translation, width, height]]
  })
  return [...found, ...children.flatMap(tooLong)]
}
