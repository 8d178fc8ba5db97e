/*
 * An id must remain one segment of the path, even after a URL parser has resolved dots and encoded
 * characters.
 */
import {path} from './path'

test.each([
  {id: '65a1f0', url: '/vehicles/65a1f0/care'},
  {id: 2024, url: '/vehicles/2024/care'},
  {id: '../other?x=#', url: '/vehicles/..%2Fother%3Fx%3D%23/care'},
  {id: '..', url: '/vehicles/%252E%252E/care'},
])('the id "$id" stays in its place', ({id, url}) => {
  expect(path`/vehicles/${id}/care`).toBe(url)
  expect(new URL(url, 'https://service').pathname).toBe(url)
})
