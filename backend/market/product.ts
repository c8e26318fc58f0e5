export interface Category {
  slug: string
  name: string
  parent: string | null
}

export interface Brand {
  slug: string
  name: string
}

/** What several stores may offer. */
export interface Product {
  id: string
  slug: string
  title: string
  /** What else people call it when they look for it. */
  otherNames?: string
  category: Category
  brand?: Brand
  /** Where the code can be used. */
  region?: string
  /** What it is worth, such as "10 دلار". */
  face?: string
  /** The picture's address. */
  image: string
  /** Of the goods alone, for dark surfaces. */
  transparentImage?: string
  description?: string
  usageNotes?: string
  createdAt: string
  /** Paid orders wait for a security review. */
  needsReview?: boolean
}
