import {generateRenewalId} from './generateRenewalId'

test('an id has four digits, and is drawn again while another renewal has it', () => {
  const draws = jest.spyOn(Math, 'random')
  draws.mockReturnValueOnce(0).mockReturnValueOnce(1 - 2 ** -53)
  expect([generateRenewalId({}), generateRenewalId({})]).toEqual(['0000', 'ffff'])

  draws.mockReturnValueOnce(0).mockReturnValueOnce(0).mockReturnValueOnce(0.5)
  expect(generateRenewalId({'0000': {}})).toBe('8000')
})
