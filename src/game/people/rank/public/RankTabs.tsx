import { Row, Tab } from "../../../../ui/kit"

/** A row of tabs for rank lists, with the nodes `tabs/btnTab1`, `tabs/btnTab2` and so on. */
export const RankTabs = ({ count, width, left }: { count: number; width: number; left: number }) => (
  <Row name="tabs" width={width} height={84} left={left} top={0} gap={4}>
    {Array.from({ length: count }, (_, i) => (
      <Tab name={`btnTab${i + 1}`} width={Math.min(200, (width - 16) / count)} />
    ))}
  </Row>
)
