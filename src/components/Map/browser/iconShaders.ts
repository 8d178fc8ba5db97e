/** Each icon is two triangles whose corners the shader calculates. Instanced drawing is avoided: without a
 * graphics unit, each instance takes as long as a whole layer of the map. */
export const CORNERS_OF_ICON = 6

export const vertexShader = `#version 300 es
uniform mat4 matrix;
uniform vec2 size;
uniform float now;
uniform float duration;
uniform float cellWidth;
in vec2 start;
in vec2 end;
in float startTime;
in vec2 cell;
out vec2 texel;
void main() {
  float part = clamp((now - startTime) / duration, 0.0, 1.0);
  vec4 middle = matrix * vec4(mix(start, end, part), 0.0, 1.0);
  int number = gl_VertexID % 6;
  int side = number < 3 ? number : number - 2;
  vec2 corner = vec2(side & 1, side >> 1);
  gl_Position = vec4(middle.xy / middle.w + (corner - 0.5) * size, 0.0, 1.0);
  texel = cell + vec2(corner.x, 1.0 - corner.y) * cellWidth;
}`

export const fragmentShader = `#version 300 es
precision mediump float;
uniform sampler2D pictures;
in vec2 texel;
out vec4 color;
void main() {
  color = texture(pictures, texel);
}`

/** The values of an icon, in the order of the buffer. */
export const attributes = [
  {name: 'start', count: 2},
  {name: 'end', count: 2},
  {name: 'startTime', count: 1},
  {name: 'cell', count: 2},
] as const
export const NUMBERS_OF_ICON = 7
