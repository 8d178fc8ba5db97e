import {object, string} from 'yup'

import {
  frameInCircle,
  paintAvatar,
  paintPhoto,
  paintTemplate,
  type Size,
  templateUrl,
} from '../pictures/vehiclePictures'
import {changeableVehicle} from '../service/access'
import type {Vehicle} from '../service/data'
import {read} from '../service/input'
import type {Query} from '../service/query'
import {Reply} from '../service/router'
import type {Family} from '../service/Service'
import {badRequest} from '../service/ServiceError'
import {pictureUrl} from '../service/vehicleView'

const DEFAULT_SIZE = 200

/** Phones send "data:image/jpg" or leave the subtype out. */
const PHOTO = /^data:image\/[a-z]*;base64,([A-Za-z0-9+/=\s]+)$/

const colour = () =>
  string()
    .matches(/^#[0-9a-f]{6}$/i)
    .required()
const avatarSchema = object({
  templateUrl: string().required(),
  foregroundColor: colour(),
  backgroundColor: colour(),
}).required()

const readSize = (query: Query): Size => {
  const width = query.number('width') ?? DEFAULT_SIZE
  return {
    width,
    height: query.number('height') ?? width,
    isRound: query.text('shape') === 'circle',
  }
}

const picture = (content: Buffer | string, type = 'image/png') =>
  new Reply(content, 200, {'content-type': type, 'cache-control': 'public, max-age=86400'})

/** Browsers ask for pictures without a token. */
export const pictures: Family = ({open, signedIn}, service) => {
  const setKey = (vehicle: Vehicle) => {
    const key = service.createId()
    vehicle.userPhoto = {Key: key}
    return {key, url: pictureUrl(vehicle._id, key)}
  }

  signedIn('POST /vehicles/:vehicleId/photobase64', call => {
    const vehicle = changeableVehicle(service, call)
    const {image} = read(object({image: string().required()}).required(), call.body)
    const content = PHOTO.exec(image)?.[1]
    if (!content) throw badRequest('This is no picture')
    const {key, url} = setKey(vehicle)
    service.data.photos.set(key, Buffer.from(content, 'base64'))
    return {url}
  })

  signedIn('PUT /vehicles/:vehicleId/avatar', call => {
    const vehicle = changeableVehicle(service, call)
    const {templateUrl: url, foregroundColor, backgroundColor} = read(avatarSchema, call.body)
    vehicle.avatar = {templateUrl: url, foregroundColor, backgroundColor}
    return {url: setKey(vehicle).url}
  })

  const show = (vehicleId: string, key: string | null, query: Query) => {
    const size = readSize(query)
    const photo = key ? service.data.photos.get(key) : undefined
    if (photo === 'painted') return picture(paintPhoto(size))
    if (photo) {
      return size.isRound
        ? picture(frameInCircle('image/jpeg', photo, size), 'image/svg+xml')
        : picture(photo, 'image/jpeg')
    }
    const avatar = service.data.vehicles.get(vehicleId)?.avatar
    return picture(paintAvatar(avatar ?? PLAIN_AVATAR, size))
  }
  open('GET /vehicles/:vehicleId/avatar/', ({parameters, query}) =>
    show(parameters.vehicleId, null, query),
  )
  open('GET /vehicles/:vehicleId/avatar/:imageKey', ({parameters, query}) =>
    show(parameters.vehicleId, parameters.imageKey, query),
  )

  open('GET /emblems/:name', ({path, query}) => picture(paintTemplate(path, readSize(query))))
}

const PLAIN_AVATAR = {
  templateUrl: templateUrl('sedan'),
  foregroundColor: '#ffffff',
  backgroundColor: '#8a94a6',
}
