export interface AppVersion {
  /** The newest version code. */
  app_version: number
  app_url: string
  /** HTML. */
  update_log: string
  /** 1: the app can't be used without the update. */
  must: number
}

/** Texts and limits that the platform configures: a reminder, who may open groups, a switch of the mall. */
export type DictKey = 'job_msg_content' | 'create_group_member_id' | 'job_daren'
