/*
 * Chooses how an effect looks from the words in its name. Both tables are searched from the top
 * and the first matching row wins, so narrow patterns have to stand above wider ones that fit the
 * same name. A battle effect takes its look and its colour from two separate tables, while a
 * screen effect takes both from one row. Names that match nothing still get a result from
 * fallbacks. The look is returned as a function that has not been called, together with the colour
 * to give it.
 */
import { papers, qualities } from "../colours"
import { colourByName, hash, pick } from "../names"
import type { Effect } from "./Effect"
import * as looks from "./looks"
import * as screenLooks from "./screenLooks"

/**
 * Looks that need no colour, such as tap or coins, also fit this type, because TypeScript accepts
 * a function with fewer parameters. A function with a different parameter, such as crackLines, has
 * to be wrapped first.
 */
type Look = (colour: string) => Effect

/**
 * The look is kept as a function and not as a finished effect, so the same look can be built again
 * in another colour.
 */
interface EffectStyle {
  look: Look
  colour: string
  /** Names of animations that differ only in colour, separated by spaces. */
  colours: string
}

/** Colours by the words in names of animations. */
export const tints: Record<string, string> = {
  lv: qualities[1],
  lan: qualities[2],
  zi: qualities[3],
  huang: papers.gold,
  hong: papers.danger,
  cheng: papers.orange,
  huanglv: "#B9D65A",
  cheng2: "#FF7A3C",
  fen: papers.pink,
  green: qualities[1],
  blue: qualities[2],
  purple: qualities[3],
  golden: papers.gold,
  orange: papers.orange,
  red: papers.danger,
  pink: papers.pink,
  color: papers.teal,
}
/**
 * Each word is also a key of tints. The screen table joins them into lists of animation names,
 * with "_loop" added to each word for the looping variant: "green_loop blue_loop" and so on.
 */
const qualityWords = ["green", "blue", "purple", "golden", "orange", "red", "pink", "color"]

/** Colours of battle effects, by English or pinyin words in their names. The first match counts. */
const colourWords: [RegExp, string][] = [
  [/fire|flame|burn|huo|lava|ember|comet|torch|bomb|explo|boom|zhadan|baozha/, "#FF8A3C"],
  [/frost|ice|bing|snow|water|wave|shui/, "#7CC8F2"],
  [/poison|du(?![a-z])|toxic|heal|leaf|leaves|grass|nature|lv\b|bramble|zhong|fei/, "#6CC070"],
  [/blood|xue|heart|love|hong|jiehun/, "#EF5A50"],
  [/ink|dark|shadow|night|void|hei/, papers.night],
  [/gold|holy|light|halo|sun|coin|jin|huang|thunder|lightning|lei|dian(?!ji)/, papers.gold],
  [/earth|rock|stone|tu(?![a-z])|armour|armor|crack/, "#B08D6A"],
  [/spark|slash|blade|sword|jian(?!z)/, papers.sky],
  [/shield|bubble|dun/, papers.sky],
  [/web|silk/, "#F4EEDC"],
  [/purple|zi\b|magic|arcane|portal|chuansong/, papers.violet],
]

/** Looks of battle effects, in the same way. */
const lookWords: [RegExp, Look][] = [
  [/bullet_shadow|yingzi/, looks.shadow],
  [/stun|dizzy|xuanyun/, looks.dizzy],
  [/snap|splinter/, looks.leaves],
  [/bramble|thorn|vine|jingji/, looks.brambles],
  [/arrow|bolt_|gongjian/, looks.arrow],
  [/comet|meteor|yunshi/, looks.comet],
  [/fire_?(ball|bolt)|drop|orb|ball|pellet|zidan|bullet/, looks.ball],
  [/whirl|ring_?slash|slash_ring|xuanfeng|spin/, looks.whirl],
  [/slash|claw|cut|zhan(?!d)|dao/, looks.slash],
  [/blade|boomerang|axe|sword|feijian/, looks.blade],
  [/splash|ink|mud/, looks.splash],
  [/blood|bleed|tear/, looks.drip],
  [/heal|zhiliao|regen|cure/, looks.heal],
  [/shield|bubble|ward|hudun/, looks.bubble],
  [/banner|flag|zhanqi/, looks.banner],
  [/ground|burning|pool|floor/, looks.fireplace],
  [/cloud|fog|smoke|gas|mist|poison/, looks.fog],
  [/frost|ice|snow|bing/, looks.frost],
  [/earth|spike|quake|rock|chong/, looks.quake],
  [/thunder|lightning|lei|storm/, looks.lightning],
  [/beam|ray|laser|guangzhu/, looks.beam],
  [/explosion|explode|boom|bomb|baozha|zhadan/, looks.explosion],
  [/fire|flame|huo/, looks.flames],
  [/web|net\b|wang/, looks.web],
  [/armou?r|crack|break|sui/, looks.crack],
  [/halo|aura|buff|ring|guanghuan/, looks.aura],
  [/changgong|arc/, looks.ball],
]

/** Returns the look and colour of a battle effect, chosen by the words in its name. */
export function battleEffect(name: string): EffectStyle {
  // The patterns are in lower case and have no "i" flag, so a name with capitals would miss them
  // without this.
  const text = name.toLowerCase()
  // Look and colour are found independently and may come from different words: "fire_storm" gets
  // the lightning look, since the row with "storm" stands above the one with "fire", but the
  // orange colour of "fire".
  const look = lookWords.find(([words]) => words.test(text))?.[1] ?? looks.burst
  // The fallback gets the name as it was written, not the lower-case text, so capitals can
  // influence it.
  const colour = colourWords.find(([words]) => words.test(text))?.[1] ?? colourByName(name)
  // The aura of a fate card has an animation for each quality.
  return { look, colour, colours: look === looks.aura ? "lv lan zi huang" : "" }
}

/** Effects on screens: a pattern for the name, the look, its colour, and animations in other colours. */
const screenWords: [words: RegExp, look: Look, colour?: string, colours?: string][] = [
  [/dianji$/, screenLooks.tap],
  [/daojulingqu|lingqu$/, screenLooks.claim, papers.gold],
  [/saoguang|shanguang/, screenLooks.gleam, papers.gold],
  ...qualities.map((colour, i): (typeof screenWords)[number] => [
    RegExp(`pinzhi_${i + 1}$`),
    screenLooks.glint,
    colour,
  ]),
  [/beiguang/, screenLooks.rays, papers.gold, "huanglv lan cheng1 cheng2 hong zhongjian"],
  [/chouka.*loop/, screenLooks.rays, papers.gold, qualityWords.map(word => `${word}_loop`).join(" ")],
  [/chouka$/, screenLooks.unveil, papers.gold, qualityWords.join(" ")],
  [/chouka|gaoji$/, looks.burst, papers.gold, qualityWords.join(" ")],
  [/chuansongmen|portal/, screenLooks.portal, papers.violet],
  [/huoba|torch/, screenLooks.torch, "#FF8A3C"],
  [/dianchi/, screenLooks.light, papers.gold, "lan_1 hong_1"],
  [/_deng$/, screenLooks.standingLight, papers.gold, "lan1 hong1 huang1"],
  [/zhuanpan|shiguang|paidui|daxingdong/, screenLooks.lamps, papers.gold],
  [/zhuangtai|badge|shalou/, screenLooks.light, papers.go, "chixu_lv chixu_huang chixu_hong"],
  [/qiyuan/, screenLooks.rays, papers.violet, "skill1"],
  [/jianzaochenggong|chenggong|victory|shengli/, screenLooks.confetti],
  [/jianzao/, screenLooks.building],
  [/liewen0?1/, () => screenLooks.crackLines(false)],
  [/liewen/, () => screenLooks.crackLines(true)],
  [/shengji|jinjie|levelup|upgrade|jiesuo|citiao/, screenLooks.upgrade, papers.gold],
  [/jingyan|_exp$/, screenLooks.gleam, papers.sky],
  [/bozhong|shifei|faya/, looks.leaves, papers.go],
  [/turang|chantu|polu|wakuang/, looks.quake, "#B08D6A"],
  [/diaoluo|jinbi|coin/, screenLooks.coins],
  [/huaban/, screenLooks.petals, "#F78DA7"],
  [/jiehun_2|yanhua|lihua/, screenLooks.firework, papers.pink],
  [/jiehun|love|hunli/, screenLooks.hearts, papers.pink],
  [/yinyue|music/, screenLooks.notes, papers.violet],
  [/zidan|shandian/, looks.ball, papers.sky],
  [/zhadan|baozha|explo/, looks.explosion, "#FF8A3C"],
  [/hecheng|ronghe|heti/, looks.burst, papers.violet],
  [/kaibaoxiang|gongpin|qifu/, screenLooks.rays, papers.gold],
  // Things that players throw at prisoners.
  [/yumao/, looks.leaves, papers.white],
  [/fangqie/, looks.splash, papers.danger],
  [/tangzhi/, looks.burst, papers.gold],
  [/xiaoxiaole/, looks.burst, papers.coral, "hong lan lv huang zi cheng fen"],
]

export function screenEffect(name: string): EffectStyle {
  const text = name.toLowerCase()
  // Order decides here too: "jiehun_2" has to be tried before "jiehun", and "jianzaochenggong"
  // before "jianzao", or the wider pattern would take both. A name that ends in "pinzhi_3" gets
  // glint in qualities[2], because the names count from 1.
  const known = screenWords.find(([words]) => words.test(text))
  // An unknown name still gets one of three quiet looks, selected by the hash of the name and not
  // at random.
  if (!known)
    return {
      look: pick([screenLooks.rays, looks.aura, screenLooks.light], hash(name)),
      colour: colourByName(name),
      colours: "",
    }
  // The pattern is skipped, and the defaults fill whatever the row leaves out. A confetti row has
  // neither colour nor list, so it gets colourByName(name) and an empty list.
  const [, look, colour = colourByName(name), colours = ""] = known
  return { look, colour, colours }
}
