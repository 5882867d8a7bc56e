/*
 * Tests the content build in two parts. The first writes tiny source files into a temporary
 * folder, builds them and checks the resulting tables, translations and error messages. The second
 * builds the real content once and looks for mistakes that a valid table can still contain, such
 * as gaps between ranks or levels without any gain, and simulates battles to check the difficulty.
 * Most of these checks collect the offending rows and expect an empty list, so that a failure
 * names them.
 */
import { mkdirSync, mkdtempSync, readFileSync, rmSync, writeFileSync } from "node:fs"
import { tmpdir } from "node:os"
import { dirname, join } from "node:path"
import { afterAll, beforeAll, describe, expect, it } from "vitest"
import { perishable } from "../content/activities/eventGoods"
import { levelOfStage } from "../content/chapters/regions"
import { growth } from "../content/curve"
import { ChapterType, SkillType } from "../src/battle/enums"
import { BattleData, PlayerData } from "../src/battle/runner/BattleData"
import { BattleDataFill } from "../src/battle/runner/BattleDataFill"
import { BattleMainServer } from "../src/battle/runner/BattleMainServer"
import { CONFIG_KEY } from "../src/config/CONFIG_KEY"
import { attributes, type Cell } from "../src/config/columns"
import { ItemIdDefine } from "../src/config/contract/goods"
import { QuestionKind } from "../src/config/contract/guild"
import { MallType } from "../src/config/contract/malls"
import { declarations, type Tables, tableNames } from "../src/config/Tables"
import { loadTables } from "../world/content"
import type { TranslatedText } from "./build/contentTexts"
import { numberedTexts } from "./build/textIds"
import { Translations } from "./build/translations"
import { buildContent } from "./content"

/**
 * Shared by all tests of this file, and removed after the last one.
 */
const folder = mkdtempSync(join(tmpdir(), "content-"))

/** Actions of buffs that take effect once, when the buff starts. */
const actsAtOnce = new Set(
  "skill_value hp_hurt bleed direct_kill break_shield clear recover_power reset_cd throw_hit call_unit triger_by_uType".split(
    " ",
  ),
)

afterAll(() => rmSync(folder, { recursive: true }))

describe("a build of small tables", () => {
  let count = 0
  /** The messages of the last build. */
  let messages: readonly string[] = []

  /** Builds the given files. Returns the tables, or rejects with the errors in them. */
  async function build(files: Record<string, string>): Promise<Tables> {
    // Each build gets its own numbered folders, so no source or table of an earlier test can slip
    // into it.
    const source = join(folder, `source${++count}`)
    for (const [file, text] of Object.entries(files)) {
      mkdirSync(dirname(join(source, file)), { recursive: true })
      writeFileSync(join(source, file), text)
    }
    const out = join(folder, `out${count}`)
    messages = await buildContent(out, source)
    return loadTables(name => readFileSync(join(out, name)))
  }

  // The names cover the three ways to give a text: in both languages, as the number of an entry in
  // a text file, and as a plain string.
  it("merges the rows of several features by their main key and turns texts into ids", async () => {
    const { Petrace, Language_en, Language_de, Language_fr, Goods } = await build({
      "a/Petrace.json": '[{ "id": 3, "name": { "en": "Cats", "de": "Katzen" } }]',
      "b/Petrace.json": '[{ "id": 1, "name": 7 }, { "id": 2, "name": "Zoo" }]',
      "text/zoo.json": '{ "7": { "en": "Birds", "de": "Vögel" } }',
    })
    // Reads the raw cells of a row, where the second one holds the id of the name. The ids are
    // needed to look up the same text in several languages.
    const ids = Petrace.rows.map(row => (row as object as { _data: number[] })._data[1]!)
    expect(Petrace.rows.map(({ id }) => id)).toEqual([1, 2, 3])
    // The rows are sorted by id now, so Birds comes first although its file was read from the
    // second folder. Zoo was given without a German text and has none in the table.
    expect(ids.map(id => Language_de.getDataByKey(id)?.text)).toEqual(["Vögel", undefined, "Katzen"])
    expect(ids.map(id => Language_en.getDataByKey(id)?.text)).toEqual(["Birds", "Zoo", "Cats"])
    expect(Language_fr.getDataByKey(ids[2]!)).toBeUndefined()
    // A table without any source file is still built, with no rows.
    expect(Goods.rows).toEqual([])
  })

  it.each([",", ";", "\t"])("reads a translation with the separator %j, and reports errors in it", async separator => {
    // The first row is the header. Ring appears twice because the English and German texts
    // together select a translation: Ring/Läuten must give Sonner, not Bague.
    const rows = [
      ["English", "German", "French"],
      ["Ring", "Ring", "Bague"],
      ["Ring", "Läuten", "Sonner"],
      // Spreadsheets quote cells with separators.
      ["%s from <b>%s</b>:", "%s von <b>%s</b>:", `"<b>##2</b>,;\t""##1"" :"`],
      ["Level %s", "Stufe %s", "Niveau ##1"],
      ["<b>New</b>", "<b>Neu</b>", "Nouveau"],
    ]
    // The file starts with a byte order mark and has Windows line ends, both of which the reader
    // must accept. Only texts 1 to 3 have a row in the table.
    const { Language_fr } = await build({
      "text/texts.json": JSON.stringify({
        1: { en: "Ring", de: "Ring" },
        2: { en: "Ring", de: "Läuten" },
        3: { en: "%s from <b>%s</b>: ", de: "%s von <b>%s</b>: " },
        4: { en: "Later", de: "Später" },
      }),
      "translations/fr.csv": `\ufeff${rows.map(row => row.join(separator)).join("\r\n")}`,
    })
    const texts = [1, 2, 3, 4].map(id => Language_fr.getDataByKey(id)?.text)
    // Doubled quotes in a quoted cell become single ones. The third text ends with a space that
    // its row lacks, yet the row is found and the translation gets the space too. The fourth has
    // no row, so it stays undefined.
    expect(texts).toEqual(["Bague", "Sonner", '<b>##2</b>,;\t"##1" : ', undefined])
    // Rows are counted from 1 including the header, so "Level %s" is row 5. Both faulty rows are
    // reported although no text of this build uses them.
    expect(messages).toEqual([
      expect.stringMatching(/fr\.csv row 5: "Niveau ##1" has different placeholders in English and French$/),
      expect.stringMatching(/fr\.csv row 6: "Nouveau" has different markup in English and French$/),
    ])
  })

  it("keeps translations of changed texts when their table is written again", () => {
    const file = join(folder, "fr.csv")
    const [ring, rings] = ["Ring", "Rings"].map(text => ({ en: text, de: text })) as [TranslatedText, TranslatedText]
    writeFileSync(file, "English;German;French\nRing;Ring;Bague\n")
    // Rings has no translation yet, so it is missing, while the row of Ring is outdated but kept.
    // If the old text returns, its translation is found again.
    expect(new Translations(file).write([rings])).toEqual({ all: 1, missing: 1, outdated: 1 })
    expect(new Translations(file).find(ring)).toBe("Bague")
    // The new table keeps the semicolons of the old one, and lists current texts before outdated
    // ones.
    expect(readFileSync(file, "utf8")).toBe("\ufeffEnglish;German;French\nRings;Rings;\nRing;Ring;Bague\n")
  })

  it("keeps a translation when the German text is corrected, unless the English one has several meanings", () => {
    const file = join(folder, "fr.csv")
    // Ring has two German meanings here, so a third one, Ringe, can't be matched by the English
    // text alone. Later has just one, so its translation survives the corrected spelling.
    const table = "English,German,French\nRing,Ring,Bague\nRing,Läuten,\nLater,Spater,Plus tard\n"
    writeFileSync(file, table)
    const texts = [
      { en: "Ring", de: "Ringe" },
      { en: "Later", de: "Später" },
    ]
    expect(texts.map(text => new Translations(file).find(text))).toEqual([undefined, "Plus tard"])
    expect(new Translations(file).write(texts)).toEqual({ all: 2, missing: 1, outdated: 1 })
    // Reads the written file again, to make sure that writing neither loses the rescued
    // translation nor assigns Bague to Ringe.
    expect(texts.map(text => new Translations(file).find(text))).toEqual([undefined, "Plus tard"])
  })

  it.each([
    ["Unit", '[\n  { "id": 1,\n    "def": 1.5 }\n]', "Unit.json:3 def: 1.5 is not a 32-bit integer"],
    ["Unit", '[{ "id": 1 }, { "id": 2 },\n{ "id": 1 }]', "Unit.json:2 id 1 is used twice"],
    ["Unit", '[{ "id": 1, "skills": [9] }]', "Unit.json:1 skills: there is no Skill 9"],
    ["Goods", '[{ "id": 1, "price": [2] }]', "Goods.json:1 price: [2] is not a list of length 2"],
    ["Goods", '[{ "id": 1, "price": [1, -5] }]', "Goods.json:1 price: -5 is less than 0"],
    ["Statue_spend", '[{ "lock_quantity": 0, "spend": [2, 20] }]', "spend: 2 is not Goods 9, which the client expects"],
    ["Mall", '[{ "id": 1, "condition": [["role_level", 99]] }]', '["role_level",99] is not of a known kind'],
    ["Level", '[{ "level": 1 },\n{ "level": 3 }]', "Level.json:2 level: there is no Level 2"],
    ["Buff", '[{ "id": 1, "action": "state_triger", "param5": [1, 8] }]', "Buff.json:1 param5: there is no Buff 8"],
    ["Buff", '[{ "id": 1, "action": "state_triger", "param5": [[1, 1]] }]', "param5: there is no Buff [1,1]"],
    ["Buff", '[{ "id": 1, "action": "random_buff", "param5": [[1, 50, 8, 50]] }]', "param5: there is no Buff 8"],
    ["Buff", '[{ "id": 1, "action": "call_unit", "param1": 8 }]', "Buff.json:1 param1: there is no Unit 8"],
    ["Buff", '[{ "id": 1, "action": "trap", "param1": 8 }]', "Buff.json:1 param1: there is no Trap 8"],
    ["Goods", '[{ "id": 1, "colour": 2 }]', "Goods.json:1 colour: is not a column of Goods"],
    ["Goods", '[{ "id": 1, "name": { "en": "Coin" } }]', 'name: {"en":"Coin"} is not a text in English and German'],
    ["Goods", '[{ "id": 1, "name": { "en": "%s of 5", "de": "%s von 15" } }]', "numbers: 5 in English, 15 in German"],
    ["Goods", '[{ "id": 1, "name": { "en": "%s of 5", "de": "5" } }]', "has different placeholders"],
    ["Goods", "[{ },\n{]", "Goods.json:2 SyntaxError"],
    ["Gods", "[]", "Gods.json is not named after a table"],
  ])("rejects an error in %s with file and line", async (table, text, fault) => {
    await expect(build({ [`x/${table}.json`]: text })).rejects.toThrow(fault)
  })
})

describe("the sample game", () => {
  let tables: Tables

  // Without a source folder, `buildContent` uses its default one. The tests below share these
  // tables, so they must not change them.
  beforeAll(async () => {
    const out = join(folder, "game")
    await buildContent(out)
    tables = loadTables(name => readFileSync(join(out, name)))
  })

  it("has every table", () => {
    for (const name of tableNames) expect(tables[name].getDatas(), name).toBeDefined()
  })

  it("has no text ids as numbers in the sources", () => {
    expect(numberedTexts()).toEqual([])
  })

  it("shows a solution after the guild quiz that is accepted as an answer, in each language", () => {
    // The solution is the text with the id 880,610 plus the question's id, so question 4 uses
    // 880,614. It is compared in lower case, so the accepted answers must be stored that way.
    for (const { question_id, answers } of tables.Quiz.rows.filter(({ type }) => type === QuestionKind.Open))
      for (const texts of [tables.Language_en, tables.Language_de]) {
        const { text } = texts.getDataByKey(880_610 + question_id)!
        expect(answers).toContain(text.toLowerCase())
      }
  })

  it("sells all items for diamonds that name the shop as a source", () => {
    const SHOP = 4
    const sold = tables.Mall.rows.filter(({ type }) => type === MallType.Gem)
    const promised = tables.Goods.rows.filter(({ getItems }) => getItems.includes(SHOP))
    // Without this line, the test would also pass if no item named the shop any more.
    expect(promised.length).toBeGreaterThan(0)
    expect(promised.filter(({ id }) => !sold.some(({ goods }) => goods[0] === id)).map(({ id }) => id)).toEqual([])
  })

  it("has a coefficient for each level of skills with an effect", () => {
    const { USE, PASSIVE_EFFECT, PARTNER_SKILL } = SkillType
    // Only skills of these three types that have at least one buff or effect need a coefficient. A
    // skill level whose id has no Skill row fails here with a TypeError.
    const weak = tables.Skill_level.rows.filter(({ id, skillCoefficient }) => {
      const { type, buffGroup, skillEffect1, skillEffect2 } = tables.Skill.getDataByKey(id)!
      const acts = buffGroup.length + skillEffect1.length + skillEffect2.length > 0
      return acts && [USE, PASSIVE_EFFECT, PARTNER_SKILL].includes(type) && !skillCoefficient.length
    })
    expect(weak.map(({ id, level }) => `${id}, level ${level}`)).toEqual([])
  })

  it("gives higher attributes or more damage with each level", () => {
    const weak: string[] = []
    for (const name of tableNames) {
      const { columns, unique } = declarations[name]
      // Finds the level by the end of the column's name, `lev` or `level`, among the columns that
      // identify a row. Tables without such a column, or without a column that should grow, are
      // skipped.
      const level = unique.find(column => /lev(el)?$/.test(column))
      // Undefined if the level alone identifies a row. All rows then share one entry in `last` and
      // form a single series.
      const id = unique.find(column => column !== level)
      const gains = Object.keys(columns).filter(
        column => columns[column] === attributes || ["partner_dam", "skillCoefficient"].includes(column),
      )
      if (!level || !gains.length) continue
      const last = new Map<unknown, readonly number[]>()
      const rows = tables[name].rows as readonly object[] as readonly Record<string, Cell>[]
      // Sorts a copy, since the rows belong to the shared tables. Levels of different ids are
      // mixed, but `last` keeps each id's series apart.
      for (const row of [...rows].sort((a, b) => Number(a[level]) - Number(b[level]))) {
        // Adds up each column: the attributes [[1, 100], [2, 50]] give 150, and a plain number
        // gives itself. Coefficients must be unmasked one by one before they are added, as the sum
        // of masked values means nothing.
        const sums = gains.map(column => {
          // Attributes are pairs of an id and a value. The elements of `skillCoefficient` are masked.
          const values = [row[column]!].flat().map(part => Number([part].flat().at(-1)))
          return values.reduce((sum, value) => sum + (column === "skillCoefficient" ? value ^ CONFIG_KEY : value), 0)
        })
        const before = last.get(id && row[id])
        last.set(id && row[id], sums)
        const rises = before && sums.map((sum, i) => sum - before[i]!)
        // At least one sum must grow and none may shrink. From [100, 5] to [120, 5] is fine, but
        // [100, 5] again or [120, 4] is reported. The first level of an id has nothing to be
        // compared with.
        if (rises && (Math.max(...rises) <= 0 || Math.min(...rises) < 0))
          weak.push(`${name} ${id ? row[id] : ""}, level ${row[level]}`)
      }
    }
    expect(weak).toEqual([])
  })

  it("has prizes for all ranks down to the last one of each list", () => {
    // The names also serve as keys below, so each must contain everything that tells one list from
    // another, such as both type and group.
    const lists: readonly (readonly [name: string, ranks: readonly number[]])[] = [
      ...tables.Activity_rank_reward.rows.map(
        ({ type, group_id, rank_range }) => [`event ${type}, group ${group_id}`, rank_range] as const,
      ),
      ...tables.Cross_war_rank_reward.rows.map(({ type, range }) => [`realm war, ${type}`, range] as const),
      ...tables.Familiybrawl_rank_reward.rows.map(
        ({ group, rank_range }) => [`guild war, ${group}`, rank_range] as const,
      ),
      ...tables.Pvp_reward.rows.map(({ type, rank }) => [`arena, ${type}`, rank] as const),
      ...tables.Park_cross_reward.rows.map(({ type, rank }) => [`parking, ${type}`, rank] as const),
      ...tables.World_boss_rank.rows.map(({ rank }) => ["world boss", rank] as const),
    ]
    const last = new Map<string, number>()
    const gaps: string[] = []
    // Sorted by first rank, since the rows may be in another order. After the ranks 2 to 5, a
    // range from 10 is a gap because 10 > 5 + 1. A list without a range yet counts as ending at 0,
    // so it has to begin with rank 1.
    for (const [name, [from = 0, to = 0]] of [...lists].sort(([, [a = 0]], [, [b = 0]]) => a - b)) {
      const before = last.get(name) ?? 0
      if (from > before + 1) gaps.push(`${name}: no prize between the ranks ${before} and ${from}`)
      last.set(name, to)
    }
    expect(gaps).toEqual([])
  })

  it("gives buffs with a lasting effect a duration", () => {
    const AT_ONCE = 0
    // Type 0 is right only for actions that are done at the start. With any other action, the buff
    // would end before its effect could matter.
    const fleeting = tables.Buff.rows.filter(({ type, action }) => type === AT_ONCE && !actsAtOnce.has(action))
    expect(fleeting.map(({ id, action }) => `${id}: ${action}`)).toEqual([])
  })

  it("sends no goods by mail that only the finished event accepts", () => {
    // Collects the first element of the price, the id of the currency, from goods of events. The
    // empty list drops all other rows.
    const coins = tables.Mall.rows.flatMap(({ type, price }) => (type === MallType.Activity ? price[0] : []))
    // Gold and diamonds can be prices in events too, but may be sent.
    const useless = [
      ...perishable,
      ...coins.filter(coin => coin !== ItemIdDefine.Gold && coin !== ItemIdDefine.Diamond),
    ]
    const sent = tables.Activity_rank_reward.rows.flatMap(({ rank_reward }) => rank_reward.map(([gtid]) => gtid))
    expect(sent.filter(gtid => useless.includes(gtid))).toEqual([])
  })

  /** Simulates a stage with a hero of the given level, without equipment and with one skill. */
  function walk(level: number, stage: number): { isWon: boolean; health: number } {
    const body = tables.Unit.getDataByKey(tables.Jobs.getDataByKey(1001)!.model)!
    // Attributes that the hero's unit doesn't define get 10,000. Only attack, health and defence
    // grow with the level; the others are the same at each level, so a win depends on these three.
    const attr_list = tables.Attribute.getDataByList("module", 1)!.map(({ id, key }) => {
      const base = key in body ? (body[key as keyof typeof body] as number) : 10000
      return { k: id, v: ["att", "hp", "def"].includes(key) ? Math.floor(base * growth(level)) : base }
    })
    const figure = { job_figure: 1001, hair_figure: 1 }
    const role_skill = { active_skill: [{ pos_id: 1, skill_id: 1001, skill_lv: 1 }] }
    const player = new PlayerData(1)
    const hero = { id: 1, name: "Maple", lev: level, figure, attr_list, role_skill }
    new BattleDataFill(tables).setPlayerList(hero, player, ChapterType.Main)
    const data = new BattleData()
    // The chapters are five apart per stage: stage 1 is chapter 1, stage 10 is chapter 46 and
    // stage 150 is chapter 746.
    data.chapterId = 5 * (stage - 1) + 1
    data.playerList.set(1, player)
    const fight = new BattleMainServer(tables, 39)
    fight.start(data)
    // `runToEnd` returns 0 for a victory. Health is the share that the hero has left, from the
    // current and the maximum value after the fight.
    return { isWon: fight.runToEnd() === 0, health: player.units[0]!.currenHp / player.units[0]!.maxHp }
  }

  it("makes the first stage easy, and requires the intended level in later ones", () => {
    expect(walk(1, 1).health).toBeGreaterThan(0.7)
    // Near the start, halfway and at the end of the road, the intended level wins and ten levels less lose.
    for (const stage of [10, 75, 150]) {
      // Stages count from 1 in `walk`, but `levelOfStage` gets one less.
      const strength = levelOfStage(stage - 1)
      // The weaker hero comes first, so the expected pair means a defeat, then a victory. Both are
      // needed: the defeat shows that the stage isn't too easy, the victory that it can be won.
      expect(
        [strength - 10, strength].map(level => walk(level, stage).isWon),
        `stage ${stage}`,
      ).toEqual([false, true])
    }
  })
})
