import { LookPage } from "../../shared/looks/LookPage"

export default <LookPage from={150} sky="go" use={["Ride", "Dismount"]} low={110} />
