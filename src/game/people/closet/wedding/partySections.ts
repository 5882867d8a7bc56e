import type { RoleFigure } from "../../../../../build/generated/messages"
import { Texts } from "../../../../../build/generated/texts"
import { FigurePart, HIDDEN_LOOK } from "../../../../config/contract/equipment"
import { OpenFunction } from "../../../../config/contract/functions"
import { WEDDING_CLOTHES } from "../../../../config/contract/marriage"
import { ObjectUtil } from "../../../../core/util/ObjectUtil"
import { backs, type Compartment, face, hair, head, ItemState, jobs, type Section } from "../sections"

/** Reads and writes the field of the figure that a section changes. */
interface Field {
  of(figure: RoleFigure): number
  set(figure: RoleFigure, id: number): void
}

/** All places of `equip_list`. Readers take the first entry as the weapon, so each place needs one. */
const PLACES = [FigurePart.Weapon, FigurePart.Head, FigurePart.Face, FigurePart.Fate, FigurePart.Wings]

const worn = (place: FigurePart): Field => ({
  of: ({ equip_list }) => ISN("CommonModel").GetKvListByK(equip_list, place - 1),
  set(figure, id) {
    const { equip_list } = figure
    figure.equip_list = PLACES.map(k => ({
      k,
      v: k === place ? id : (equip_list.find(pair => pair.k === k)?.v ?? 0),
    }))
  },
})

/** Returns a section of the normal closet that changes the figure for weddings instead of the normal one. */
const atWeddings = (section: Section, { of, set }: Field): Section => ({
  ...section,
  stateOf(id) {
    if (section.stateOf(id) === ItemState.Locked) return ItemState.Locked
    const figure = ISN("MarryDataCache").GetPartyFigure()
    return figure && of(figure) === id ? ItemState.Worn : ItemState.Owned
  },
  wear(id) {
    const figure = ObjectUtil.clone(ISN("MarryDataCache").GetPartyFigure())
    if (!figure) return
    set(figure, section.canTakeOff && of(figure) === id ? 0 : id)
    ISN("MarryControl").send_marry_party_figure_c2s(figure)
  },
})

const callings: Section = {
  ...atWeddings(jobs, {
    of: ({ job_figure }) => job_figure,
    set(figure, id) {
      figure.job_figure = id
    },
  }),
  /** Players who are about to marry wear wedding clothes, but only with their everyday calling. */
  look(job) {
    if (job === ISN("MarryDataCache").GetPartyFigure()?.job_figure) return { job }
    const { wedding_type, isWedding } = ISN("MarryDialogDataCache")
    const isInWhite = (wedding_type || isWedding) && jobs.stateOf(job) === ItemState.Worn
    return { job, dressId: isInWhite ? WEDDING_CLOTHES : ISN("CommonModel").ownLook().dressId }
  },
}

/** The everyday look, which guests see at a place for which the player has chosen no look for weddings. */
const everyday = (place: FigurePart): number => ISN("EquipModel").getEquipFigureByLocation(place)

/** The hats for weddings. Hiding the hat shows the hat of the clothes, also with dyed hair. */
export const hats: Section = {
  ...atWeddings(head, worn(FigurePart.Head)),
  look: id => (id === HIDDEN_LOOK ? { ornaments: 0 } : head.look!(id || everyday(FigurePart.Head))),
}

export const masks: Section = {
  ...atWeddings(face, worn(FigurePart.Face)),
  look: id => face.look!(id || everyday(FigurePart.Face)),
}

export const compartments: readonly Compartment[] = [
  {
    text: Texts.Clothes,
    sections: [
      callings,
      atWeddings(hair, {
        of: ({ hair_figure }) => hair_figure,
        set(figure, id) {
          figure.hair_figure = id
        },
      }),
    ],
  },
  { text: Texts.Head, sections: [hats, masks] },
  {
    text: Texts.Company,
    sections: [{ ...atWeddings(backs, worn(FigurePart.Wings)), buttonFunction: OpenFunction.FUNC_BACK }],
  },
]
