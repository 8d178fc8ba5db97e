import {addressesOf} from './welcome'

const interfaces = {
  lo: [{address: '127.0.0.1', family: 'IPv4' as const, internal: true}],
  wifi: [
    {address: 'fe80::1', family: 'IPv6' as const, internal: false},
    {address: '192.168.1.20', family: 'IPv4' as const, internal: false},
  ],
  docker0: [{address: '172.17.0.1', family: 'IPv4' as const, internal: false}],
}

it.each([
  ['127.0.0.1', interfaces, ['http://localhost:4100']],
  ['0.0.0.0', interfaces, ['http://192.168.1.20:4100', 'http://172.17.0.1:4100']],
  ['192.168.1.20', interfaces, ['http://192.168.1.20:4100']],
  ['0.0.0.0', {lo: interfaces.lo}, ['http://localhost:4100']],
])('what listens at %s is opened where a browser finds it', (host, known, addresses) => {
  expect(addressesOf({host, port: 4100}, known)).toEqual(addresses)
})
