/*
 * Previews one dress on the figures of the jobs that have it. Opening turns a goods id into a
 * dress id, resets job and sex and lists the figures; a tap on a row goes through choose(), which
 * redraws the model and the ticks.
 */
import { NATURAL_HAIR } from "../../../config/contract/equipment"
import { Gender } from "../../../config/contract/gender"
import type { Row } from "../../../config/Tables"
import { Label } from "../../../engine/components/Label"
import { ListItem } from "../../../ui/list/ListItem"
import type { UIList } from "../../../ui/list/UIList"
import { BaseView } from "../../../ui/view/BaseView"

/** A figure in the preview. `sex` is 0 if the dress looks the same on men and women. */
interface Model {
  job: Row<"Jobs">
  sex: number
}

const FIRST_JOB = 1411

/** A preview of a dress on the figures of all jobs. */
export class PlayerSkinLookView extends BaseView {
  declare openArgs: [gtid: number, isGoods?: true]
  /**
   * Public, together with `sex`, because the rows compare themselves with both.
   */
  job = FIRST_JOB
  sex = 0
  #dress = 0
  #model = 0
  #list!: UIList<ModelRow>

  override onInit(): void {
    this.onClick("root/chooser", () => this.#fold(!this.need("root/options").active))
    this.#list = this.addList("root/options/scroll", ModelRow)
  }

  override onAfterOpen(): void {
    // The first effect of the goods row is the dress id; a missing row gives 0.
    this.#dress = Number(configGoods.getDataByKey(this.openArgs[0])?.effect[0] ?? 0)
    this.job = FIRST_JOB
    this.sex = ISN("RoleDataCache").GetGender()
    this.#fold(false)
    this.#show()
    // For this dress, a job with the pair [7, 7] gives one row with sex 0, and [7, 8] gives two,
    // male and female. Jobs without the dress give none.
    this.#list.datas = configJobs.rows.flatMap(job =>
      job.fashion
        .filter(([dress]) => dress === this.#dress)
        .flatMap(([, [man, woman]]) => (man === woman ? [0] : [Gender.Male, Gender.Female]).map(sex => ({ job, sex }))),
    )
  }

  choose({ job, sex }: Model): void {
    this.job = job.id
    this.sex = sex
    this.#show()
    this.#list.updateAll()
  }

  #fold(isOpen: boolean): void {
    this.need("root/options").active = isOpen
    this.need("root/chooser/arrow").angle = isOpen ? 180 : 0
  }

  #show(): void {
    const { job, sex } = this
    this.need("root/chooser/txtName", Label).text = configJobs.getDataByKey(job)?.name ?? ""
    this.need("root/chooser/male").active = sex === Gender.Male
    this.need("root/chooser/female").active = sex === Gender.Female
    this.removeUnitModel(this.#model)
    // Sets the other pieces to fixed values, so that figures differ just by job, sex and dress.
    const bare = { weapon: 0, ornaments: 0, face: 0, shenqi: 0, color: NATURAL_HAIR }
    const parent = this.need("root/stage/nodeModel")
    this.#model = this.addUnitModel({ ...bare, parent, job, dressId: this.#dress, gender: sex }, undefined, 1.95)
  }
}

class ModelRow extends ListItem<Model, PlayerSkinLookView> {
  override onRender({ job, sex }: Model): void {
    this.need("txtName", Label).text = job.name
    this.need("male").active = sex === Gender.Male
    this.need("female").active = sex === Gender.Female
    // Both must match, as one job can have two rows.
    this.need("imgSelected").active = job.id === this.view.job && sex === this.view.sex
  }

  override onTap(): void {
    this.view.choose(this.data)
  }
}
