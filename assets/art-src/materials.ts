/*
 * Builds the shared materials and ties each to a pair of colours. The material itself takes its
 * colour from the vertices, so the light and deep tones wait in userData until the painting step
 * in parts.ts blends them into each geometry. The rim glow is added in the shader instead, because
 * it depends on the angle of view.
 */
import { Color, MeshPhysicalMaterial, type MeshPhysicalMaterialParameters } from 'three'

export interface Finish extends MeshPhysicalMaterial {
  userData: { light: Color; deep: Color }
}

/** Light that grazes every outline, so that dark bodies stand out on a dark page. */
const rimLight = /* glsl */ `
  float graze = pow(1.0 - saturate(dot(normal, normalize(vViewPosition))), 3.0);
  float fromAbove = smoothstep(-0.5, 0.9, normal.y * 0.6 + normal.x * 0.5);
  outgoingLight += rimColor * graze * (0.2 + 0.8 * fromAbove);
  #include <opaque_fragment>`

function finish(
  light: string,
  deep: string,
  rim: string,
  rimStrength: number,
  more: MeshPhysicalMaterialParameters = {},
) {
  const made = new MeshPhysicalMaterial({
    vertexColors: true,
    clearcoat: 0.8,
    clearcoatRoughness: 0.2,
    roughness: 0.4,
    ...more,
  })
  made.userData = { light: new Color(light), deep: new Color(deep) }
  const rimColor = new Color(rim).multiplyScalar(rimStrength)
  // The rim code ends with the include it replaces, so the usual output step still runs after the
  // glow is added. A search text that is not found leaves the shader unchanged, without an error.
  made.onBeforeCompile = (shader) => {
    shader.uniforms.rimColor = { value: rimColor }
    shader.fragmentShader = shader.fragmentShader
      .replace('void main() {', 'uniform vec3 rimColor;\nvoid main() {')
      .replace('#include <opaque_fragment>', rimLight)
  }
  return made as Finish
}

/** The few finishes that all pictures share, from darkest to brightest. */
export const ink = finish('#0d4d3c', '#02140f', '#4dffc6', 0.6)
export const pine = finish('#0fa277', '#05523b', '#7dffd6', 0.45)
export const mint = finish('#1affb5', '#00be85', '#e2fff4', 0.4)
export const foam = finish('#f4fffb', '#9fe9d0', '#ffffff', 0.2)
export const glow = finish('#3dffc4', '#00e39b', '#ffffff', 0.3, { emissive: '#00e39b', emissiveIntensity: 0.5 })
