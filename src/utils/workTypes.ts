/** A kind of construction work, as pickers hand it back. */
export interface WorkType {
  id: number
  job_name: string
}
