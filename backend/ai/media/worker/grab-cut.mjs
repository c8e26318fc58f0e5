import { createRequire } from 'node:module'

const cv = createRequire(import.meta.url)('@techstark/opencv-js')
await new Promise((resolve) => {
  cv.onRuntimeInitialized = resolve
})
delete cv.then // or whoever awaits it waits for ever

const border = 0.03

/** 1 for each pixel of the subject: what the outline surrounds, else what differs from the picture's border. */
export function grabCut({ data, info: { width, height } }, outline) {
  const picture = new cv.Mat(height, width, cv.CV_8UC3)
  picture.data.set(data)
  const mask = new cv.Mat(height, width, cv.CV_8UC1, new cv.Scalar(cv.GC_BGD))
  const [back, front] = [new cv.Mat(), new cv.Mat()]
  const frame = new cv.Rect(width * border, height * border, width * (1 - 2 * border), height * (1 - 2 * border))
  if (outline) fill(mask, outline)
  cv.grabCut(picture, mask, frame, back, front, 4, outline ? cv.GC_INIT_WITH_MASK : cv.GC_INIT_WITH_RECT)
  dropThinParts(mask)
  const subject = new Float32Array(mask.data)
  for (const matrix of [picture, mask, back, front]) matrix.delete()
  return subject
}

function fill(mask, outline) {
  const corners = outline.flatMap(([x, y]) => [x * mask.cols, y * mask.rows])
  const points = cv.matFromArray(outline.length, 1, cv.CV_32SC2, corners)
  const polygons = new cv.MatVector()
  polygons.push_back(points)
  cv.fillPoly(mask, polygons, new cv.Scalar(cv.GC_PR_FGD))
  points.delete()
  polygons.delete()
}

/** Such as a horizon. Leaves 1 for what stays and 0 for the rest. */
function dropThinParts(mask) {
  mask.data.forEach((value, index, all) => {
    all[index] = value & 1
  })
  const size = Math.max(3, Math.round(mask.cols / 130))
  const brush = cv.Mat.ones(size, size, cv.CV_8U)
  cv.morphologyEx(mask, mask, cv.MORPH_OPEN, brush)
  brush.delete()
}
