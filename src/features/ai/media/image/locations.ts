/** Where the image tools are. */
export const imageToolPaths = {
  image_background_remover: '/ai/tools/background-remover',
  image_upscaler: '/ai/tools/image-upscaler',
} as const

export type ImageTool = keyof typeof imageToolPaths

/** A tool with an image of the user's opened in it. */
export const imageToolLocation = (tool: ImageTool, imageId: string): string =>
  `${imageToolPaths[tool]}?image=${encodeURIComponent(imageId)}`
