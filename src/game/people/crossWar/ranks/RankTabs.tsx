import { Row, Tab } from "../../../../ui/kit"

/** The war's ranks: `btnTab1` to `btnTab4`. */
export const RankTabs = ({ width, left }: { width: number; left: number }) => (
  <Row name="tabs" width={width} height={84} left={left} top={0} gap={4}>
    {[1, 2, 3, 4].map(i => (
      <Tab name={`btnTab${i}`} width={(width - 16) / 4} />
    ))}
  </Row>
)
