import { post } from '../../src/mall/endpoint'
import { uploadPaths } from '../../src/mall/endpoints/site'
import { fail } from '../core/handle'
import { saveUpload } from '../web/uploads'
import { handleMall } from './handle'

/** Forms with the file in the field `file`. */
for (const path of Object.values(uploadPaths)) {
  handleMall(post<{ file?: unknown }, { url: string }>(path), ({ query: { file } }) => ({
    url: file instanceof File ? saveUpload(file) : fail(400, '请选择文件'),
  }))
}
