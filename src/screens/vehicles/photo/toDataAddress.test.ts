import {toDataAddress} from './toDataAddress'

test.each([
  ['image/jpeg', 'data:image/jpg;base64,AAAA'],
  ['image/png', 'data:image/png;base64,AAAA'],
  [undefined, 'data:image/;base64,AAAA'],
])('%s', (mime, address) => expect(toDataAddress({mime, data: 'AAAA'})).toBe(address))
