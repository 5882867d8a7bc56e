/*
 * Checks the lookup of texts by language, the formatting of numbers and templates, texts from the
 * server, and storage. The tables are fake globals whose rows differ, so a result shows which
 * table it came from. Language and tables are state shared between the tests: `beforeEach`
 * installs the tables again and selects English, while a test that adds own texts or mirrors the
 * screen undoes that itself.
 */
import { beforeEach, describe, expect, it, vi } from "vitest"
import type { Texts } from "../../../build/generated/texts"
import { format } from "../../base/format"
import { percent } from "../../base/numbers"
import "../globals"
import { setPlatform } from "../../engine/platform"
import { MulLanguageUtil, ownTexts, publishTexts } from "./MulLanguageUtil"
import { StorageUtil } from "./StorageUtil"
import { StringUtil } from "./StringUtil"

/** The id of a text that only exists in these tests. */
const id = (number: number): Texts => number

const tableOf = (rows: Record<string, string>) => ({
  getDataByKey: (id: number | string) => (id in rows ? { text: rows[id], name: rows[id] } : undefined),
})

beforeEach(() => {
  vi.restoreAllMocks()
  publishTexts()
  Object.assign(globalThis, {
    configLanguage: tableOf({ 7: "七" }),
    configLanguage_en: tableOf({ 7: "seven", 8: "%s sent ~s", 9: "##2 from ##1" }),
    configLanguage_de: tableOf({ 7: "sieben" }),
    configLanguage_ui: tableOf({}),
    configLanguage_ui_en: tableOf({ 1: "Yes" }),
    configTrans_language: tableOf({ de: "Deutsch" }),
    configGoods: tableOf({ 2: "Diamond" }),
  })
  MulLanguageUtil.SetCurLanguage("en")
})

describe("languages", () => {
  it("uses the table of the current language, or the English one if there is none", () => {
    const texts = ["zh", "de", "ja"].map(code => {
      MulLanguageUtil.SetCurLanguage(code)
      return [GetLanguage(id(7)), MulLanguageUtil.GetCurLanuageDesc()]
    })
    // Only German has a row in `configTrans_language`, so the other two report English as their
    // name, although Chinese has its own table of texts.
    expect(texts).toEqual([
      ["七", "English"],
      ["sieben", "Deutsch"],
      ["seven", "English"],
    ])
    MulLanguageUtil.SetCurLanguage("")
    expect(MulLanguageUtil.GetconfigLanguage_Text(7)).toBeUndefined()
  })

  it("returns a visible placeholder for missing texts", () => {
    expect([GetLanguage(id(1)), GetLanguage_UI(id(7)), GetLanguage_UI(id(1))]).toEqual(["Empty 1", "EmptyUI 7", "Yes"])
    expect([-1, 0, 1, 7].map(GetStrFromConfig)).toEqual(["", "Empty:0", "Empty:1", "seven"])
  })

  it("uses the program's own texts if the tables have none", () => {
    Object.assign(ownTexts, {
      ownTexts_en: tableOf({ 1: "Yep", 5: "Miss", 6: "Boss!" }),
      ownTexts_de: tableOf({ 5: "Daneben" }),
    })
    MulLanguageUtil.SetCurLanguage("de")
    // For id 1 the table's English "Yes" wins over the own "Yep". Among the own texts German comes
    // before English, which fills in for id 6.
    expect([GetLanguage_UI(id(1)), GetLanguage_UI(id(5)), GetLanguage(id(5)), GetLanguage(id(6))]).toEqual([
      "Yes",
      "Daneben",
      "Daneben",
      "Boss!",
    ])
    // `ownTexts` belongs to the module, so its tables would otherwise fill gaps in later tests.
    for (const name of Object.keys(ownTexts)) delete ownTexts[name]
  })

  it("formats numbers for the current language, also in templates", () => {
    // A function, because the texts have to be written again after each change of the language.
    // The last value is passed as a text and keeps its point in German.
    const written = () => [
      format("+%s%", 2.5),
      StringUtil.GetNumString(1234567),
      percent(0.5),
      StringUtil.formatStr("##1", "1.2"),
    ]
    MulLanguageUtil.SetCurLanguage("en")
    expect(written()).toEqual(["+2.5%", "1234.6K", "0.5%", "1.2"])
    MulLanguageUtil.SetCurLanguage("de")
    expect(written()).toEqual(["+2,5%", "1234,6K", "0,5 %", "1.2"])
  })

  it("returns an empty text before the tables are loaded", () => {
    const log = vi.spyOn(console, "error").mockImplementation(() => {})
    // The English table stays, so the lack of `configLanguage` alone makes both functions log an
    // error and return an empty text.
    Reflect.deleteProperty(globalThis, "configLanguage")
    expect(GetLanguage(id(7)) + GetStrFromConfig(7)).toBe("")
    expect(log).toHaveBeenCalledTimes(2)
  })
})

describe("numbers and templates", () => {
  // The size is chosen before rounding: 99999999 is below 1e8, so it is divided by 1000 and rounds
  // to 100000.0K. `formatMoney` divides until the value is below 10000: 12345678 becomes
  // 12345.678, then 12.3 with "M". For 1e40 its 12 suffixes run out after 12 divisions, and the
  // remaining 10000 gets "U".
  it.each([
    [StringUtil.GetNumString(99999), "99999"],
    [StringUtil.GetNumString(100000, true), "100.0k"],
    [StringUtil.GetNumString(100250), "100.3K"],
    [StringUtil.GetNumString(99999999), "100000.0K"],
    [StringUtil.GetNumString(1e8), "100.0M"],
    [StringUtil.GetNumString(123456789012), "123.5B"],
    [StringUtil.GetNumString(1500000, false, 0), "1500K"],
    [StringUtil.formatMoney(9999), "9999"],
    [StringUtil.formatMoney(12345678), "12M"],
    [StringUtil.formatMoney(1e40), "10000U"],
    [StringUtil.formatStr(), ""],
    [format("##2 by ##1, 10%schneller", "a", "b"), "b by a, 10%schneller"],
    [StringUtil.formatStr("##1 and ##1", "a"), "a and ##1"],
    [StringUtil.formatStr("Hello ##1", "$&$1"), "Hello $&$1"],
    [StringUtil.formatStr("##1", [1, 2]), "1,2"],
    [StringUtil.GetServNameById(12) + StringUtil.GetServNameById(0), "[s12]"],
    [StringUtil.formatTwoDigits(5) + StringUtil.formatTwoDigits(123), "0523"],
    [StringUtil.getRootDomain("https://me@www.cdn.example:8080/a"), "cdn.example"],
    [StringUtil.getRootDomain("http://localhost:8080/public/"), "localhost"],
  ])("%#: %s", (text, expected) => {
    // The calls in the table ran when the tests were collected, before `beforeEach`, so they can't
    // rely on the tables and the language set there.
    expect(text).toBe(expected)
  })

  it("puts the letter before the number on mirrored screens", () => {
    _G("uiMirror", true)
    expect(StringUtil.GetNumString(100000)).toBe("K100.0")
    _G("uiMirror", false)
  })

  it("measures names", () => {
    // The width of "abc" is 3, and half of that rounds up to 2. The Chinese character counts 2, so
    // the last text has the width 4 and also gives 2.
    expect(["", "abc", "ab中"].map(StringUtil.getStringLength)).toEqual([0, 2, 2])
    expect(StringUtil.getStrLength("ab中")).toBe(4)
  })
})

describe("texts from the server", () => {
  it("fills both kinds of placeholders, and inserts names unchanged", () => {
    const arg_list = [
      { k: 3, v: 0, name: "%s" },
      { k: 2, v: 2 },
      { k: 99, v: 1 },
    ]
    // Kind 99 adds no value, so the extra "x" takes the third place. The name "%s" isn't taken for
    // a placeholder after its insertion.
    expect(StringUtil.format_p_lang_info("%s: %s, %s", { id: 1, arg_list }, ["x"])).toBe("%s: Diamond, x")
    expect(StringUtil.GetFullStringByP_lang_info({ id: 8, arg_list })).toBe("%s sent Diamond")
    expect(StringUtil.GetFullStringByP_lang_info({ id: 9, arg_list })).toBe("Diamond from %s")
    const left = { id: 1, arg_list: [{ k: 6, v: 120 }] }
    expect(StringUtil.format_p_lang_info("%s", left, [], { leftTimeCallback: s => s / 60 })).toBe("2")
  })

  it("returns an argument as the whole text if there is no template", () => {
    expect(StringUtil.format_p_lang_info("<%s>", { id: 0, arg_list: [{ k: 3, v: 0, name: "Abc" }] })).toBe("Abc")
    expect(StringUtil.GetFullStringByP_lang_info({ id: 0, arg_list: [{ k: 1, v: 7 }] })).toBe("seven")
  })
})

describe("storage", () => {
  it("returns stored values with their types", () => {
    const stored = new Map<string, string>()
    const storage = {
      get: (key: string) => stored.get(key) ?? null,
      set: (key: string, value: string) => void stored.set(key, value),
      remove: (key: string) => void stored.delete(key),
    }
    setPlatform(Object.assign(Object.create(null), { storage }))
    for (const value of [1, 0, false, "abc", [1, 2], { a: 1 }]) {
      StorageUtil.set("choice", value)
      expect(StorageUtil.get("choice")).toEqual(value)
    }
    StorageUtil.set("choice", undefined)
    // Storing undefined changed nothing, so the last value of the loop is still there. With false
    // as the second argument it comes back as the stored text, not parsed.
    expect(StorageUtil.get("choice", false)).toBe('{"a":1}')
    StorageUtil.remove("choice")
    expect(StorageUtil.get("choice")).toBe("")
  })
})
