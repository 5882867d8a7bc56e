/** Cosmetics, flags, settings, red envelopes and mail. */

import { attributes, colours, goodsList, list, num, openRule, ref, str, table, text, textId } from "../columns"

/** One head frame. */
export const Avatar_frame = table("id", {
  id: num,
  /** The goods that unlock it. Their name is shown. */
  item_id: ref("Goods"),
  icon: str,
  get_way: text,
  /** 1: listed only if the player owns it. */
  preview: num,
  open_time: openRule,
})

/** One title badge. */
export const Title = table("id", {
  id: num,
  /** The goods that unlock it. Their name is shown. */
  item_id: ref("Goods"),
  icon: str,
  get_way: text,
  /** 1: listed only if the player owns it. */
  preview: num,
  open_time: openRule,
  language_ui_id: textId,
  color: colours,
})

/** One chat bubble style. */
export const Chat_bubble = table("id", {
  id: num,
  name: text,
  icon: str,
  get_way: text,
  /** Hexadecimal, without "#". */
  text_color: str,
  open_time: openRule,
})

/** One skin colour or one outfit. */
export const Skin = table(
  "id",
  {
    id: num,
    name: text,
    /** 1: hair colour, 2: outfit, 3: wedding clothes. */
    type: num,
    icon: str,
    spine: str,
    /** The price for unlocking it. */
    condition: goodsList,
    open_time: openRule,
  },
  ["type"],
)

/** One level of one outfit. */
export const Fashion_skin = table(["skin_id", "skin_level"], {
  skin_id: ref("Skin"),
  skin_level: num,
  expend: goodsList,
  attr: attributes,
  power: num,
})

/** One personality type. */
export const Mbti = table("id", {
  id: num,
  type: str,
})

/** One flag. */
export const Nation_flag = table("id", {
  id: num,
  flag_name: str,
  person: num,
  person_rank: num,
  family: num,
  family_rank: num,
})

/** One switch of the settings or notification page. */
export const Setting = table(
  "id",
  {
    id: num,
    /** The page. 1: settings, 2: notifications. */
    type: num,
    rank: num,
    /** 2: a switch. */
    state: num,
    title: text,
    default_value: num,
    is_show: num,
  },
  ["type"],
)

/** One kind of red envelope. */
export const Red_packet = table("id", {
  id: num,
  amount: list(num),
  quantity_limit: num,
  quantity_max: num,
  valid_period: num,
  valid_period2: num,
  quality: num,
  /** `RedBagType` */
  type: num,
  tiny_title: text,
  title: text,
})

/** One kind of system mail. */
export const Mail = table("id", {
  id: num,
  title: text,
  type: num,
  content: text,
  mount: num,
  time: num,
})
