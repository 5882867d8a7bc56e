import type { Row } from "../../../config/Tables"

/** What the player is, and was before, back to the first. */
export function jobPath(): Row<"Jobs">[] {
  const path: Row<"Jobs">[] = []
  let job = configJobs.getDataByKey(ISN("RoleDataCache").GetJob())
  while (job) {
    path.push(job)
    job = job.front_job ? configJobs.getDataByKey(job.front_job) : undefined
  }
  return path
}

/** Some jobs have a picture for men and one for women behind their own. */
export function jobPicture({ job_icon }: Row<"Jobs">): string {
  const [own = "", man = own, woman = man] = job_icon.split("#")
  return ISN("RoleDataCache").GetGender() <= 1 ? man : woman
}
