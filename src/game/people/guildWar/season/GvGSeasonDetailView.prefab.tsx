/*
 * Lays out the season's calendar as five stations on a line, above a preview of the prizes.
 * `GvGSeasonDetailView` switches on the ticks of the stations that have been reached.
 */
import { type Element, GoodsSlot, HelpButton, Label, List, Node, Sprite, Well, Window } from "../../../../ui/kit"

const stations = ["Week 1", "Week 2", "Week 3", "Week 4", "The end"]

/**
 * The first station is ticked from the start and has no `imgReached`. The others hide theirs until
 * the view shows it.
 */
const Station = ({ number, text }: { number: number; text: string }): Element => (
  <Node name={`station${number}`} width={116} height={120}>
    <Sprite size={72} top={0} picture={`kit/token-72/${number === 1 ? "go/tick" : "quiet"}`} />
    {number > 1 && <Sprite name="imgReached" size={72} top={0} picture="kit/token-72/go/tick" active={false} />}
    <Label text={text} size="small" width={116} bottom={0} />
  </Node>
)

/**
 * The stations are centred on the third: their x runs -244, -122, 0, 122, 244.
 */
export default (
  <Window title="The season" width={664} gap={24}>
    <Node name="stations" width={620} height={130}>
      <Sprite width={500} height={10} y={30} picture="kit/plain-5/edge" />
      {stations.map((text, i) => (
        <Station number={i + 1} text={text} x={(i - 2) * 122} />
      ))}
    </Node>
    <Label text="Whoever does well may win" color="soft" width={560} />
    <Well width={584} height={136}>
      <List name="scroll" row={<GoodsSlot name="itemGrid" size={104} />} columns={5} gap={8} />
    </Well>
    <HelpButton size={64} left={16} top={20} />
  </Window>
)
