import { BossRewards } from "../../shared/reward/BossRewards"

export default <BossRewards title="Trial passed" figures={["Damage", "Best so far", "Better by"]} />
