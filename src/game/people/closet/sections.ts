/*
 * Describes what the closet can show and change, with one `Section` object for each kind of item.
 * The objects are built once when the module loads, but their methods read the config tables and
 * the player's caches on each call. An item's id links them: `list` yields it, `stateOf` tells
 * whether it is locked, owned or worn, `look` turns it into changes to the model, and `wear` hands
 * the change to a control without updating anything here. The factories `skins`, `gear` and
 * `carried` serve kinds that differ in a few calls only.
 */
import { Texts } from "../../../../build/generated/texts"
import { PlayerAttr, SkinType } from "../../../config/contract/character"
import { BARE_HEAD, HIDDEN_LOOK, OWN_LOOK } from "../../../config/contract/equipment"
import { OpenFunction } from "../../../config/contract/functions"
import type { Row } from "../../../config/Tables"
import { tip } from "../../../ui/text/tip"
import type { UnitModelDesc } from "../../../ui/view/ViewResources"
import { IconAseetType } from "../../../ui/widgets/ItemIcon"
import { emptyPictures } from "../../hero/equip/EquipDefine"
import { DEFAULT_DRESS } from "../../hero/role/RoleDefine"
import { goodsName } from "../../shared/goodsName"
import type { Picture } from "../../shared/loadouts/showPlace"
import { gearLooks } from "../../shared/looks/gearLooks"
import { type LookPicture, LookState, mounts } from "../../shared/looks/looks"
import { frameOf } from "../../shared/widgets/frameOf"
import { jobPath, jobPicture } from "./jobs"

/**
 * A worn item is owned too, so test for ownership with "not `Locked`" rather than with `Owned`.
 */
export enum ItemState {
  Locked = 0,
  Owned = 1,
  Worn = 2,
}

/**
 * The id has a meaning only within its section, where it may be a skin, a job, a title or a piece
 * of equipment. Sections made by `gear` also use the special ids `OWN_LOOK` and `HIDDEN_LOOK`.
 */
export interface Item {
  id: number
  name: string
  icon: Picture
  /** The picture behind the icon. */
  background?: Picture
  /** Time at which a temporary item expires, in seconds; 0 for permanent items. */
  time?: number
}

/**
 * A section changes how the model looks, not where it is attached, so `parent` is left out.
 */
type Look = Omit<UnitModelDesc, "parent">

/** One kind of items in the closet, such as hats. */
export interface Section {
  text: Texts
  function?: OpenFunction
  /** Hides the button of the section until this function unlocks. */
  buttonFunction?: OpenFunction
  /** How the selected item is shown: on the character, or alone. */
  shows: "model" | "frame" | "title" | "bubble"
  /**
   * The flag does not take anything off by itself: each `wear` has to handle a worn item in a way
   * that agrees with it. The wedding closet replaces `wear` and reads the flag to decide whether a
   * worn item is cleared.
   */
  canTakeOff?: boolean
  /** Size of the icons in the list. */
  iconSize?: number
  /** Keeps the order of `list` instead of moving locked items to the end. */
  keepsOrder?: boolean
  /** Requests the owned items from the server. */
  request?(): void
  list(): Item[]
  stateOf(id: number): ItemState
  /** The changes to the look of the character. */
  look?(id: number): Partial<Look>
  /** Puts the item on, or takes it off if it is worn and `canTakeOff` is set. */
  wear(id: number): void
  /** New items have a red dot until they are selected. `sourceOf` returns a text on how to get a locked item. */
  unseen?: { count(): number; has(id: number): boolean; markSeen(id: number): void; sourceOf(id: number): string }
}

const DEFAULT_QUALITY = 1

const skins = (type: SkinType): Pick<Section, "stateOf" | "request"> => ({
  request: () => roleControl.send_3_16(),
  stateOf(id) {
    const role = ISN("RoleDataCache")
    // Ownership is checked before use, so a skin missing from the list is locked even if it is the
    // one in use. A type without an entry in the list counts as locked too.
    if (!role.GetSkinList().get(type)?.has(id)) return ItemState.Locked
    return role.GetTypeUsedSkin(type) === id ? ItemState.Worn : ItemState.Owned
  },
})

const dresses: Section = {
  ...skins(SkinType.Dress),
  text: Texts.Dresses,
  shows: "model",
  canTakeOff: true,
  // Rows without a condition must be dropped first, because the background takes its quality from
  // the goods that the first condition names. If those goods have no row, `backgroundOf` falls
  // back to the default quality.
  list: () =>
    skinRows(SkinType.Dress)
      .filter(({ id, condition }) => condition.length && ISN("RoleDataCache").checkSkinCanShow(id))
      .map(({ id, name, icon, condition }) => ({
        id,
        name,
        icon: ["player", icon],
        background: backgroundOf(configGoods.getDataByKey(condition[0]![0])?.quality),
      })),
  look: dressId => ({ dressId }),
  wear(id) {
    // The state decides what is sent: nothing but a tip for a locked dress, `DEFAULT_DRESS` in
    // place of a worn one, and the dress itself otherwise.
    const state = dresses.stateOf(id)
    if (state === ItemState.Locked) tip(Texts.YouDontOwnThisDressYet)
    else roleControl.send_3_17(state === ItemState.Worn ? DEFAULT_DRESS : id)
  },
}

export const jobs: Section = {
  text: Texts.Calling,
  shows: "model",
  iconSize: 82,
  request: () => roleControl.send_3_16(),
  list: () => jobPath().map(job => ({ id: job.id, name: job.name, icon: ["player", jobPicture(job)] })),
  // No job is `Locked`, because `list` offers only the current job and those before it. What
  // counts as worn is the style attribute, not the job itself, so a player can keep the look of an
  // earlier job.
  stateOf: id =>
    id === ISN("RoleDataCache").GetRoleAttr(PlayerAttr.ROLE_ATTR_STYLE) ? ItemState.Worn : ItemState.Owned,
  look: job => ({ job }),
  wear: id => roleControl.send_3_9(id),
}

export const hair: Section = {
  ...skins(SkinType.Hair),
  text: Texts.Hair,
  shows: "model",
  iconSize: 77,
  list: () => skinRows(SkinType.Hair).map(({ id, name, icon }) => ({ id, name, icon: ["player", icon] })),
  // The preview changes two fields: besides the colour it sets `BARE_HEAD`, which replaces
  // whatever hat the look had.
  look: color => ({ color, ornaments: BARE_HEAD }),
  wear: id => roleControl.send_3_17(id),
}

/** The looks of the equipment at one location. */
const gear = (text: Texts, location: number, look: (piece: number) => Partial<Look>): Section => ({
  text,
  shows: "model",
  keepsOrder: true,
  list: () => gearLooks(location).map(id => gearItem(location, id)),
  stateOf(id) {
    const model = ISN("EquipModel")
    // The two special ids are not pieces that a player can obtain, so they skip the ownership
    // check and can always be chosen.
    if (id !== OWN_LOOK && id !== HIDDEN_LOOK && !model.checkEquipGot(id)) return ItemState.Locked
    return id === model.getEquipFigureByLocation(location) ? ItemState.Worn : ItemState.Owned
  },
  // The id from the list is not passed on directly: the model first resolves it to the piece to
  // show at this location, which the `look` parameter then puts into the right field.
  look: id => look(ISN("EquipModel").getShowEquipCfgIdByLocation(location, id)),
  wear: id => ISN("EquipControl").reqEquipFigure(location, id),
})

/** Artifacts, mounts and wings: those that unlock by level and those that are found. */
interface Carried {
  list(): readonly number[]
  rowOf(id: number): LookPicture | undefined
  stateOf(id: number): LookState
  look(id: number): Partial<Look>
  /** 0 takes the current one off. */
  use(id: number): void
}

/**
 * Adapts a `Carried` source to a `Section`. Inside the methods, `stateOf` and `list` mean the
 * functions of the source and not the methods being defined, since a shorthand method does not
 * bind its own name.
 */
const carried = (text: Texts, { list, rowOf, stateOf, look, use }: Carried): Section => ({
  text,
  shows: "model",
  canTakeOff: true,
  list: () =>
    list().flatMap(id => {
      // An id without a config row yields an empty array, which `flatMap` removes, so the list has
      // no gaps.
      const row = rowOf(id)
      return row
        ? { id, name: row.name, icon: ["icon_item", row.icon_small], background: backgroundOf(row.quality) }
        : []
    }),
  stateOf(id) {
    const state = stateOf(id)
    if (state === LookState.InUse) return ItemState.Worn
    // `Top` counts as owned like `Owned` itself. States other than these and `InUse` become
    // `Locked`.
    return state === LookState.Owned || state === LookState.Top ? ItemState.Owned : ItemState.Locked
  },
  look,
  // Choosing the item in use sends 0, which takes it off. This is how `canTakeOff` is kept here.
  wear: id => use(stateOf(id) === LookState.InUse ? 0 : id),
})

const titles: Section = {
  text: Texts.Titles,
  shows: "title",
  canTakeOff: true,
  request: () => ISN("TitleControl").send_42_1(),
  list() {
    const cache = ISN("TitleDataCache")
    // A row with `preview` 1 is listed only once the player has the title. With another value the
    // title is listed before that as well, and `stateOf` then reports it as locked.
    return configTitle.rows
      .filter(({ id, preview }) => cache.checkTitleCanShow(id) && (preview !== 1 || cache.checkHasTitle(id)))
      .map(({ id, item_id, icon }) => ({
        id,
        name: goodsName(item_id),
        icon: ["icon_title", icon],
        time: cache.getTitleTime(id),
      }))
  },
  stateOf(id) {
    const cache = ISN("TitleDataCache")
    // This calls the function at module level, not this method. The `!!` turns the result of the
    // check into the boolean that it expects.
    return stateOf(cache.curTitleId === id, !!cache.checkHasTitle(id))
  },
  // A second use of the worn title sends 0 to take it off. The call goes through `titles` rather
  // than `this`, so it works however the method is called.
  wear: id => ISN("TitleControl").send_42_2(titles.stateOf(id) === ItemState.Worn ? 0 : id),
  unseen: {
    count: () => ISN("TitleDataCache").CanUnLockTitle(),
    has: id => ISN("TitleDataCache").checkIsNew(id),
    markSeen: id => ISN("TitleControl").send_42_3(id),
    sourceOf: id => configTitle.getDataByKey(id)?.get_way ?? "",
  },
}

/**
 * Works like `titles`, with the same `preview` rule and 0 for taking off, but with its own cache
 * and messages.
 */
const frames: Section = {
  text: Texts.Frames,
  shows: "frame",
  iconSize: 80,
  canTakeOff: true,
  request: () => ISN("HeadFrameControl").send_47_1(),
  list() {
    const cache = ISN("FrameDataCache")
    return configAvatar_frame.rows
      .filter(({ id, preview }) => cache.checkFrameCanShow(id) && (preview !== 1 || cache.checkHas(id)))
      .map(({ id, item_id, icon }) => ({
        id,
        name: goodsName(item_id),
        icon: ["icon_frame", icon],
        time: cache.getFrameTime(id),
      }))
  },
  stateOf(id) {
    const cache = ISN("FrameDataCache")
    return stateOf(cache.curFrameId === id, !!cache.checkHas(id))
  },
  wear: id => ISN("HeadFrameControl").send_47_2(frames.stateOf(id) === ItemState.Worn ? 0 : id),
  unseen: {
    count: () => ISN("FrameDataCache").CanUnLockFrame(),
    has: id => ISN("FrameDataCache").checkIsNew(id),
    markSeen: id => ISN("HeadFrameControl").send_47_3(id),
    sourceOf: id => configAvatar_frame.getDataByKey(id)?.get_way ?? "",
  },
}

/**
 * Differs from titles and frames in three ways: the name comes from the bubble's own row, there is
 * no `preview` rule, and a bubble cannot be taken off, only replaced by another.
 */
const bubbles: Section = {
  text: Texts.Bubbles,
  shows: "bubble",
  request: () => ISN("BubbleControl").send_52_1(),
  list() {
    const cache = ISN("BubbleDataCache")
    return configChat_bubble.rows
      .filter(({ id }) => cache.checkBubbleCanShow(id))
      .map(({ id, name, icon }) => ({ id, name, icon: ["chat", icon], time: cache.getBubbleTime(id) }))
  },
  stateOf(id) {
    const cache = ISN("BubbleDataCache")
    return stateOf(cache.curBubbleId === id, cache.checkHasBubble(id))
  },
  // The id is sent even if this bubble is already in use, because `canTakeOff` is not set.
  wear: id => ISN("BubbleControl").send_52_2(id),
  unseen: {
    count: () => ISN("BubbleDataCache").CanUnLockBubble(),
    has: id => ISN("BubbleDataCache").checkIsNew(id),
    // The number of this message ends in 4, while titles and frames use 3 for the same step.
    markSeen: id => ISN("BubbleControl").send_52_4(id),
    sourceOf: id => configChat_bubble.getDataByKey(id)?.get_way ?? "",
  },
}

export interface Compartment {
  text: Texts
  sections: readonly Section[]
}

/**
 * `head`, `face` and `backs` are constants that `compartments` reads while the module loads, so
 * they must stay above it. The wedding closet wraps them as well, so a change here affects both
 * closets.
 */
export const head = gear(Texts.Hats, 2, ornaments => ({ ornaments }))
export const face = gear(Texts.Masks, 3, look => ({ face: look }))
export const backs: Section = {
  ...carried(Texts.Wings, {
    // The check runs on each call, so a wing appears in the list as soon as the cache lets it
    // show.
    list: () => idsOf(configBack_decoration.rows).filter(id => ISN("WingDataCache").checkWingCanShow(id)),
    rowOf: id => configBack_decoration.getDataByKey(id),
    stateOf: id => ISN("WingDataCache").getAllWingState(id),
    look: wing => ({ wing }),
    use: id => ISN("WingControl").send_wing_use_c2s(id),
  }),
  iconSize: 74,
}

/** The tabs of the closet and their sections. */
export const compartments: readonly Compartment[] = [
  { text: Texts.Clothes, sections: [dresses, jobs, hair] },
  {
    text: Texts.Weapon,
    sections: [
      // An artifact would hide the weapon.
      gear(Texts.Weapon, 1, weapon => ({ weapon, shenqi: 0 })),
      {
        ...carried(Texts.Artifact, {
          list: () => idsOf(configArtifact.rows).filter(id => ISN("ArtifactDataCache").checkArtifactCanShow(id)),
          rowOf: id => configArtifact.getDataByKey(id),
          stateOf: id => ISN("ArtifactDataCache").getAllArtifactState(id),
          look: shenqi => ({ shenqi }),
          use: id => ISN("ArtifactControl").reqUseArtifact(id),
        }),
        request: () => roleControl.send_3_16(),
      },
    ],
  },
  {
    text: Texts.Head,
    sections: [head, face],
  },
  { text: Texts.Signs, sections: [titles, frames, bubbles] },
  {
    text: Texts.Company,
    sections: [
      carried(Texts.Mounts, {
        list: everyMount,
        rowOf: id => configMount.getDataByKey(id),
        stateOf: id => ISN("HorseDataCache").getAllHorseState(id),
        look: mount => ({ mount }),
        use: id => ISN("HorseControl").reqUseHorse(id),
      }),
      { ...backs, function: OpenFunction.FUNC_BACK },
    ],
  },
]

/**
 * Being worn wins over being owned: `stateOf(true, false)` gives `Worn`.
 */
function stateOf(isWorn: boolean, isOwned: boolean): ItemState {
  return isWorn ? ItemState.Worn : isOwned ? ItemState.Owned : ItemState.Locked
}

/**
 * The default makes a table without rows give an empty list instead of an error.
 */
function idsOf(rows: readonly { readonly id: number }[] = []): number[] {
  return rows.map(({ id }) => id)
}

function skinRows(type: SkinType): readonly Row<"Skin">[] {
  return configSkin.getDataByList("type", type) ?? []
}

/**
 * The default applies only to `undefined`, which is what callers pass when a row is missing and
 * they read its quality with `?.`.
 */
export function backgroundOf(quality = DEFAULT_QUALITY): Picture {
  return frameOf(quality)
}

/**
 * A config row is looked up first, so the special looks are reached only by ids that have none.
 * After `HIDDEN_LOOK`, any other id without a row is shown as the look of the piece that is worn.
 */
function gearItem(location: number, id: number): Item {
  const row = configEquipment.getDataByKey(id)
  if (row)
    return {
      id,
      name: row.name,
      icon: [row.atlas, row.icon, IconAseetType.ICON_SPRITE],
      background: backgroundOf(row.quality),
    }
  if (id === HIDDEN_LOOK)
    return {
      id,
      name: GetLanguage(Texts.LookHidden),
      icon: ["equip", emptyPictures[location]!],
      background: ["icon_equip", "zjm_ui_pinzhikuangwu"],
    }
  return {
    id,
    name: GetLanguage(Texts.LookAsWorn),
    icon: ["equip", "zbhh_ui_guding"],
    background: ["icon_equip", "zjm_ui_pinzhikuangbai"],
  }
}

/** All mounts: first those that unlock by level, then those that are found. */
function everyMount(): number[] {
  // Levels whose `unlock` is 0 bring no mount and are skipped.
  const grown = configMount_level.rows.map(({ unlock }) => unlock).filter(id => id > 0)
  // A `Set` keeps the first place of a duplicate: 3, 5 followed by 5, 7 gives 3, 5, 7. A mount in
  // both sources thus stays among those that unlock by level.
  return [...new Set([...grown, ...mounts.list()])]
}
