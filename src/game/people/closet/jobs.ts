import type { Row } from "../../../config/Tables"

/** Returns the player's job and all previous ones, the latest first. */
export function jobPath(): Row<"Jobs">[] {
  const path: Row<"Jobs">[] = []
  let job = configJobs.getDataByKey(ISN("RoleDataCache").GetJob())
  while (job) {
    path.push(job)
    job = job.front_job ? configJobs.getDataByKey(job.front_job) : undefined
  }
  return path
}

/** Returns the icon of a job. `job_icon` lists the common icon and optionally those for men and women. */
export function jobPicture({ job_icon }: Row<"Jobs">): string {
  const [own = "", man = own, woman = man] = job_icon.split("#")
  return ISN("RoleDataCache").GetGender() <= 1 ? man : woman
}
