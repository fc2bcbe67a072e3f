import { api } from '@/api'
import type { ResumeProject } from '@/api/types/resume'
import { readProjects } from '../resume/projects'

/** Stores each project once, also when the answer to an earlier try was lost on its way. */
export function useProjectStorage() {
  let tried: ResumeProject | undefined

  async function idOfTried() {
    if (!tried) return
    const { project_experience, project_images } = tried
    const isTried = (each: ResumeProject) => each.project_experience === project_experience && each.project_images === project_images
    return (await readProjects()).find(isTried)?.member_resume_project_id
  }

  return async function store(project: ResumeProject) {
    const member_resume_project_id = project.member_resume_project_id || (await idOfTried())
    if (member_resume_project_id) {
      await api.work.update_member_resume_project({ ...project, member_resume_project_id })
    } else {
      tried = project
      await api.work.create_member_resume_project(project)
    }
    tried = undefined
  }
}
