/** A node of the server's area tree. */
export interface AreaNode {
  area_id: number
  area_name: string
  area_parent_id: number
  /** 1 province, 2 city, 3 district. */
  area_deep: number
  /** Country, province, city and district down to this area, joined by ",". */
  merger_name: string
  children?: AreaNode[] | null
}

/** An area that an order covered. */
export type OrderArea = Pick<AreaNode, 'area_id' | 'area_name' | 'area_parent_id'>
