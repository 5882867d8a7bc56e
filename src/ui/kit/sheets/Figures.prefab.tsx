/*
 * Turns a table of short strings into a page of skeletons, one titled grid per entry. Each entry
 * gives a folder, a number of columns, a cell height and a list of names parted by single spaces;
 * a double space would yield a cell with an empty name. The groups appear in the order in which
 * they are written.
 */
import { Column, Grid, Label, Node, Page, Skeleton } from ".."

/** Overview of characters and effects, each in the middle of an animation: `name:animation`. */
const rows: Record<string, [folder: string, columns: number, height: number, names: string]> = {
  People: [
    "figure/person",
    7,
    168,
    "person_warrior person_archer person_mage person_bandit person_captain person_knight person_monk person_warrior_f:run person_archer_f:skill1 person_mage_f:skill1 person_king:win person_guard:hit person_thief:stun person_hero:skill4",
  ],
  Beasts: [
    "figure/beast",
    8,
    106,
    "slime fox wolf bear stag boar owl moth dragon rat:run frog:run hedgehog:run raccoon:run hare:run crab:run snail turtle:run unicorn:run mushroom:skill1 leaf:skill1 ghost:skill1 golem:skill1 spider:skill1 octopus:skill1 sphinx:skill1 yeti:skill1 ember_dragon:skill1 pumpkin:dead bat:dead mole:hit scorpion:hit penguin:win snake:win imp:stun gem_worm:jifei great_blot:jifei",
  ],
  Mounts: ["figure/mount", 5, 118, "mount_horse mount_boar mount_wolf mount_dragon:run mount_cloud"],
  Effects: ["effect/battle", 8, 100, "fire_burst slash explosion frost_ring heal_leaves shield_bubble lightning comet"],
}

/**
 * A cell's width is 688 / columns, rounded down so that a full row never exceeds 688: 7 columns
 * give 98 each, 686 in all.
 */
export default (
  <Page background="kit/plain-8/F4E6CB">
    <Column top={12} left={16} right={16} gap={4}>
      {Object.entries(rows).map(([title, [folder, columns, height, names]]) => (
        <Column gap={0}>
          <Label text={title} size="small" bold align="left" />
          <Grid columns={columns} gap={0}>
            {names.split(" ").map(text => {
              // Without a colon the animation is `idle`: "fox" gives `fox` and `idle`, "rat:run"
              // gives `rat` and `run`.
              const [name, animation = "idle"] = text.split(":") as [string, string?]
              // The title is tested before the animation, so renaming the "Effects" key would
              // change the speed of that group from 0.17 to 0.29.
              return (
                <Node width={Math.floor(688 / columns)} height={height}>
                  <Skeleton
                    y={-height * 0.36}
                    skeleton={`${folder}/${name}`}
                    defaultAnimation={animation}
                    loop={false}
                    timeScale={title === "Effects" ? 0.17 : animation === "dead" ? 0.42 : 0.29}
                  />
                </Node>
              )
            })}
          </Grid>
        </Column>
      ))}
    </Column>
  </Page>
)
