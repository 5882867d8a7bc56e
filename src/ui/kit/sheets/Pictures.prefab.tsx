/*
 * Shows pictures from the atlas folder in small cells, grouped under titles. Each value in the
 * table is one string of paths parted by single spaces, which is split when the module loads, and
 * each path is put behind `ui/atlas/` to form the picture's full name. To add a picture, append
 * its path to a group, without that prefix and without a double space, which would make a cell
 * with no name.
 */
import { Column, Grid, Label, Node, Page, Sprite } from ".."

/** Overview of the generated pictures that features use by name, one row per group. */
const families: Record<string, string> = {
  Goods:
    "icon_item/1 icon_item/2 icon_item/coin icon_item/diamond icon_pet/beast_fox icon_mount/mount_boar icon_item/wing_swan icon_equip/broadsword icon_equip/gauntlet icon_fate/5",
  Skills:
    "icon_skill/1 icon_skill/2 icon_skill/fire icon_skill/ice icon_buff/3 icon_science/4 icon_awake/6 icon_title/2 icon_skill/7 icon_skill/8",
  Papers:
    "icon_equip/zjm_ui_pinzhikuangbai icon_equip/quality_2 icon_equip/quality_3 icon_equip/quality_5 fate/mg_ui_zidi fate/mg_ui_fendi icon_skill/common_ICON_jinengkuang03 icon_skill/common_ICON_jinengkuang05 relic/yw_ui_yiwukuang07 icon_equip/zjm_ui_pinzhikuangwu",
  Entries:
    "main/zjm_ICON_shangdian main/zjm_ICON_shangdianmb main/zjm_ICON_jiazu main/zjm_ICON_fuben common/common_ICON_luanniu farm_main/zy_icon_daocaoren jjc/x activity/sign activity/fund activity/wheel",
  People:
    "icon_job/job_1001 icon_job/job_1002 icon_job/job_1111 icon_job/job_1211_2 icon_job/job_1312 icon_job/job_1412_2 icon_job/job_shadow common/grxx_ui_morentouxiang common/grxx_ui_nan common/grxx_ui_nv",
  Emoticons:
    "icon_chat/1_2 icon_chat/2_2 icon_chat/3_2 icon_chat/4_2 icon_chat/5_2 icon_chat/6_2 icon_chat/7_2 icon_chat/8_2 icon_chat/9_2 icon_chat/14_2",
  Flags:
    "icon_flag/flag_1 icon_flag/flag_2 icon_flag/de icon_flag/fr icon_flag/us icon_guildflag/flag01_1 icon_guildflag/flag02_1 icon_guildflag/flag05_2 icon_guildflag/flag08_1 icon_guildflag/flag_shape01",
  Places:
    "common/common_ICON_paiming01 common/common_ICON_paiming02 common/common_ICON_paiming03 rank/phb_paiming_tx_1st x/wsj_ui_num7 x/wsj_ui_num0 icon_frame/1 icon_frame/2 icon_frame/3 icon_frame/gold",
  Bands:
    "chat/bubble_1 chat/bubble_2 chat/bubble_3 x/en_halloween x/de_festival zl/zl_ui_banner01 farm/zy_img_jindutiao_green x/common_ICON_anniu02lv",
  Pages:
    "icon_gvg_guide/gvg_guidance_1 icon_gvg_guide/gvg_guidance_2 icon_frog_guide/frog_guide_3 icon_relic/1 icon_relic/2 icon_artifact/1 icon_artifact/2 icon_gem/1 icon_gem/2 icon_ring/3",
}

/**
 * The grid has ten columns, which is the most names that a group holds now; an eleventh would need
 * a second line. For example, `icon_item/coin` becomes `ui/atlas/icon_item/coin`. The `People`
 * group includes `common/grxx_ui_morentouxiang`, the same picture that `Portrait` shows while it
 * loads. A cell is 92 high and its picture starts at 2 and takes 64, so 26 stay free below it.
 */
export default (
  <Page background="kit/plain-8/F4E6CB">
    <Column top={12} left={12} right={12} gap={8}>
      {Object.entries(families).map(([title, names]) => (
        <Column gap={4}>
          <Label text={title} size="small" bold align="left" />
          <Grid columns={10} gap={8}>
            {names.split(" ").map(name => (
              <Node width={64} height={92}>
                <Sprite size={64} top={2} picture={`ui/atlas/${name}`} />
              </Node>
            ))}
          </Grid>
        </Column>
      ))}
    </Column>
  </Page>
)
