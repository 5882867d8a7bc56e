import type { RoleFigure } from "../../../../../build/generated/messages"
import { Texts } from "../../../../../build/generated/texts"
import { ObjectUtil } from "../../../../core/util/ObjectUtil"
import { OpenFunction } from "../../../../ui/view/OpenFunction"
import { backs, type Compartment, face, hair, head, ItemState, jobs, type Section } from "../sections"

/** What of the figure a section changes. */
interface Field {
  of(figure: RoleFigure): number
  set(figure: RoleFigure, id: number): void
}

const HEAD = 2
const FACE = 3
const WING = 5
/** Whoever reads a figure takes the first entry for a weapon: all of them have to be there. */
const PLACES = [1, HEAD, FACE, 4, WING]

const worn = (place: number): Field => ({
  of: ({ equip_list }) => ISN("CommonModel").GetKvListByK(equip_list, place - 1),
  set(figure, id) {
    const { equip_list } = figure
    figure.equip_list = PLACES.map(k => ({
      k,
      v: k === place ? id : (equip_list.find(pair => pair.k === k)?.v ?? 0),
    }))
  },
})

/** A section of the everyday closet, with the figure that goes to weddings in place of the everyday one. */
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

export const compartments: readonly Compartment[] = [
  {
    text: Texts.Clothes,
    sections: [
      atWeddings(jobs, {
        of: ({ job_figure }) => job_figure,
        set(figure, id) {
          figure.job_figure = id
        },
      }),
      atWeddings(hair, {
        of: ({ hair_figure }) => hair_figure,
        set(figure, id) {
          figure.hair_figure = id
        },
      }),
    ],
  },
  { text: Texts.Head, sections: [atWeddings(head, worn(HEAD)), atWeddings(face, worn(FACE))] },
  { text: Texts.Company, sections: [{ ...atWeddings(backs, worn(WING)), buttonFunction: OpenFunction.FUNC_BACK }] },
]
