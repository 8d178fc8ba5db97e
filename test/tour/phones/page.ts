import {readFileSync} from 'node:fs'
import {join} from 'node:path'
import {pathToFileURL} from 'node:url'
import {once, sortBy, sumBy} from 'es-toolkit'

import {colorOf, isNumber, opacityOf} from '../../phone/colors'
import {KEYBOARD_HEIGHT, WINDOW} from '../../phone/device'
import type {Fields} from '../../phone/Engine'
import {isField, isModal, isPageSheet, isScreen, isScroller} from '../../phone/kinds'
import {type Frame} from '../../phone/layout'
import {buildOf, bundleOf, type Phone, type System} from '../../phone/Phone'
import {sizeOf, typefaceFiles, weightOf} from '../../phone/typeset'
import type {View} from '../../phone/views'
import {borderOf, escape, radiusOf, shadowOf, transformOf} from './css'
import {drawSvg} from './svg'

const ASCENT_OF_INTER = 0.96875
const FILL = 'position:absolute;inset:0;'
const plainName = (address: string) =>
  address
    .toLowerCase()
    .replace(/^.*application\/(assets|drawable-\w+|raw)\//, '')
    .replace(/@\dx/, '')
    .replaceAll(/[^a-z0-9]/g, '')

/** The bundle's pictures, which the build names after their content. */
const readPictures = once((system: System) => {
  const bundle = readFileSync(bundleOf(system), 'utf8')
  return new Map(
    Array.from(bundle.matchAll(/registerAsset\((\{.*?\})\)/gs), ([, json]) => {
      const {fileHashes, httpServerLocation, name, type} = JSON.parse(json!)
      const address = `${httpServerLocation}/${name}.${type}`.replace('/assets/', '')
      return [
        plainName(address),
        pathToFileURL(join(buildOf(system), 'assets', fileHashes.at(-1))).href,
      ]
    }),
  )
})

/** What the phone shows, as a page for a browser. */
export function drawPage(phone: Phone, system: System): string {
  const isIOS = system === 'ios'
  const {places, roots, viewOf} = phone.views
  const {frames, topBars} = places
  const viewsIn = (view: View) => view.children.map(node => ({node, view: viewOf.get(node)!}))

  function pictureOf(source: unknown) {
    const [first] = [source].flat()
    const uri = String((first as Fields)?.uri ?? first ?? '')
    return /^(http|data)/.test(uri) ? uri : (readPictures(system).get(plainName(uri)) ?? '')
  }
  function drawPicture(props: Fields) {
    const address = escape(pictureOf(props.source ?? props.src))
    const fit = {stretch: 'fill', center: 'scale-down'}[String(props.resizeMode)]
    const size = fit ?? props.resizeMode ?? props.contentFit ?? 'cover'
    if (!address) return ''
    return isNumber(props.tintColor)
      ? `<div style="${FILL}background:${colorOf(props.tintColor)};mask:url('${address}') center/${size === 'fill' ? '100% 100%' : size} no-repeat"></div>`
      : `<img src="${address}" style="${FILL}width:100%;height:100%;object-fit:${size}">`
  }

  function drawText(view: View, props: Fields, {height, padding, text, width}: Frame) {
    if (!text) return ''
    const [top, right, bottom, left] = padding
    const unused = height - top - bottom - sumBy(text.lines, line => line.height)
    const isCentred = isField(view)
      ? props.multiline !== true
      : props.textAlignVertical === 'center'
    let y = top + Math.max(0, isCentred ? unused / 2 : 0)
    const share = {center: 0.5, right: 1}[String(props.textAlign)] ?? 0
    return text.lines
      .map(line => {
        const x = left + (width - left - right - line.width) * share
        const size = Math.max(0, ...line.runs.map(({box, style}) => (box ? 0 : sizeOf(style))))
        const runs = line.runs.map(({box, style, text: words}) =>
          box
            ? `<span style="display:inline-block;width:${box.width}px"></span>`
            : `<span style="font:${weightOf(style)} ${sizeOf(style)}px Inter;color:${colorOf(style.color, '#000')};background:${colorOf(style.backgroundColor)};letter-spacing:${style.letterSpacing ?? 0}px;text-decoration:${style.textDecorationLine ?? 'none'}">${escape(words)}</span>`,
        )
        const foot = y + line.ascent
        y += line.height
        return `<p style="left:${x}px;top:${foot - size * ASCENT_OF_INTER}px;font-size:${size}px">${runs.join('')}</p>`
      })
      .join('')
  }

  function drawSwitch(props: Fields) {
    const isOn = props.value === true || props.on === true
    const [track, thumb] = isIOS
      ? [
          isOn ? (props.onTintColor ?? 0xff34c759) : (props.tintColor ?? 0xffe9e9ea),
          props.thumbTintColor,
        ]
      : [
          props.trackTintColor ??
            (isOn ? props.trackColorForTrue : props.trackColorForFalse) ??
            0xffb0b0b0,
          props.thumbTintColor ?? props.thumbColor,
        ]
    const isDisabled = props.disabled || props.enabled === false
    const [margin, size, inset] = isIOS ? ['0', 27, 2] : ['6.5px 6px', 20, 3.5]
    return `<div style="${FILL}opacity:${isDisabled ? 0.5 : 1}"><div style="${FILL}margin:${margin};border-radius:16px;background:${colorOf(track)}"></div><div style="position:absolute;top:${inset}px;${isOn ? 'right' : 'left'}:${inset}px;width:${size}px;height:${size}px;border-radius:50%;background:${colorOf(thumb, '#fff')};box-shadow:0 1px 4px #0005"></div></div>`
  }

  /** Only the phone knows where its markers are: they stand in rows. */
  function drawMap(map: View) {
    const markers = viewsIn(map)
      .filter(({view}) => view.viewName.endsWith('Marker'))
      .slice(-14)
      .map(({node, view}) => {
        const {height, width} = places.measureAlone(node)
        const content = viewsIn(view).filter(part => !/Callout/.test(part.view.viewName))
        return `<div style="position:relative;overflow:hidden;width:${width}px;height:${height}px">${content.map(part => draw(part.node)).join('')}</div>`
      })
    return `<div class="native" style="display:flex;flex-wrap:wrap;align-content:start;gap:6px;padding:110px 60px 0 12px">${markers.join('')}</div>`
  }

  function drawGradient({colors, endPoint, locations, startPoint}: Fields, {height, width}: Frame) {
    const [x1, y1] = (startPoint ?? [0.5, 0]) as [number, number]
    const [x2, y2] = (endPoint ?? [0.5, 1]) as [number, number]
    const stops = (colors as number[]).map((color, index, {length}) => {
      const offset = (locations as number[] | undefined)?.[index] ?? index / (length - 1)
      return `<stop offset="${offset}" stop-color="${colorOf(color | 0xff000000)}" stop-opacity="${opacityOf(color)}"/>`
    })
    const id = `gradient-${x1}-${y1}-${x2}-${y2}-${colors}`.replaceAll(/\W/g, '_')
    return `<svg width="${width}" height="${height}"><linearGradient id="${id}" gradientUnits="userSpaceOnUse" x1="${x1 * width}" y1="${y1 * height}" x2="${x2 * width}" y2="${y2 * height}">${stops.join('')}</linearGradient><rect width="100%" height="100%" fill="url(#${id})"/></svg>`
  }

  /** What a view draws itself, or stands for it. */
  function drawOwn(view: View, props: Fields, frame: Frame): string {
    const {viewName} = view
    if (viewName === 'RCTText' || isField(view)) return drawText(view, props, frame)
    if (viewName.startsWith('RNSVGSvgView')) return drawSvg(view, viewOf, pictureOf)
    if (/ImageView$|ExpoImage$/.test(viewName)) return drawPicture(props)
    if (viewName.endsWith('LinearGradient')) return drawGradient(props, frame)
    if (viewName.endsWith('Switch')) return drawSwitch(props)
    if (viewName.endsWith('MapView')) return drawMap(view)
    if (viewName.endsWith('BlurView'))
      return `<div style="${FILL}backdrop-filter:blur(10px);background:${props.tint === 'dark' ? '#191919' : '#fafafa'}99"></div>`
    if (/ActivityIndicator|ProgressBar/.test(viewName))
      return props.animating === false
        ? ''
        : `<div style="${FILL}margin:10%;border-radius:50%;border:2px dotted ${colorOf(props.color, '#999')}"></div>`
    if (/DateTimePicker$|WebView|Camera/.test(viewName))
      return `<div class="native">${viewName}</div>`
    return ''
  }

  function drawTopBar(screen: View): string {
    const bar = topBars.get(screen.tag)
    const header = viewsIn(screen).find(({view}) => view.viewName.endsWith('HeaderConfig'))?.view
    if (!bar || !header) return ''
    const {props} = header
    const {height, width, y} = frames.get(header.tag)!
    const parts = viewsIn(header)
    const search = parts.find(({view}) => view.props.type === 'searchBar')
    const arrow = isIOS ? 'M20 2l-9 9l9 9' : 'M37 11H20M28 3l-8 8l8 8'
    const color = colorOf(props.color, '#007aff')
    const shadow = props.hideShadow ? '' : `box-shadow:0 ${isIOS ? '.5px 0' : '2px 4px'} #0004;`
    const taken = (side: string, atLeast: number) =>
      sumBy(parts, ({view}) => (view.props.type === side ? frames.get(view.tag)!.width + 8 : 0)) +
      atLeast
    // iPhones centre a title that has the room.
    const columns = isIOS
      ? `minmax(${taken('left', bar.hasBackButton ? 32 : 16)}px,1fr) auto minmax(${taken('right', 16)}px,1fr)`
      : `${bar.hasBackButton ? 72 : 16}px auto ${taken('right', 16)}px`
    return [
      `<div style="top:${y - bar.inset}px;width:${width}px;height:${props.translucent ? bar.inset + height : bar.inset - y}px;background:${colorOf(props.backgroundColor, isIOS ? '#f9f9f9' : '#fff')};${shadow}"></div>`,
      `<div style="top:${y}px;width:${width}px;height:${height}px">`,
      bar.hasBackButton &&
        `<svg style="position:absolute;top:${height / 2 - 11}px" width="44" height="22" fill="none" stroke="${color}" stroke-width="2.5"><path d="${arrow}"/></svg>`,
      bar.title &&
        `<div style="${FILL}display:grid;align-items:center;grid-template-columns:${columns}"><p style="position:static;grid-column:2;overflow:hidden;text-overflow:ellipsis;font:${/Bold/.test(String(props.titleFontFamily)) ? 700 : 400} ${props.titleFontSize || 17}px Inter;color:${colorOf(props.titleColor, '#000')}">${escape(bar.title)}</p></div>`,
      ...parts.filter(part => part !== search).map(({node}) => draw(node)),
      search &&
        isIOS &&
        `<div class="native" style="inset:${height}px 16px auto;height:36px;border-radius:10px">${escape(viewsIn(search.view)[0]?.view.props.placeholder)}</div>`,
      '</div>',
    ]
      .filter(Boolean)
      .join('')
  }

  function draw(node: object): string {
    const view = viewOf.get(node)!
    const frame = frames.get(view.tag)
    const props: Fields = {...view.props, ...view.animated}
    if (!frame || props.display === 'none') return ''
    const isSheet = isIOS && view.viewName === 'RNSModalScreen' && isPageSheet(view)
    const isClipped = isSheet || isScroller(view) || /hidden|scroll/.test(String(props.overflow))
    // Nothing is smaller than a pixel.
    const [width, height] = [frame.width, frame.height].map(size =>
      size > 0 ? Math.max(size, 0.5) : 0,
    )
    const style = [
      `left:${frame.x}px;top:${frame.y}px;width:${width}px;height:${height}px;`,
      isNumber(props.opacity) ? `opacity:${props.opacity};` : '',
      // A text's own box cuts nothing off.
      isClipped && view.viewName !== 'RCTText' ? 'overflow:hidden;' : '',
      isSheet ? 'border-radius:10px 10px 0 0;' : radiusOf(props),
      transformOf(props),
      shadowOf(props, isIOS),
      isModal(view) ? 'position:fixed;z-index:1;' : '',
    ]
    const look = `${FILL}background:${colorOf(props.backgroundColor)};${borderOf(props)}${radiusOf(props)}`

    let content = viewsIn(view).filter(
      child =>
        !/^RCT(Raw|Virtual)Text$|^RNSVG(?!Svg)|HeaderConfig$|^RNMaps/.test(child.view.viewName) ||
        child.view.viewName.endsWith('MapView'),
    )
    if (view.viewName === 'RNSScreenStack') {
      // Only the uppermost screen is there, and on iOS the sheets over it.
      const lowest = content.findLastIndex(
        ({
          view: {
            props: {stackPresentation = 'push'},
          },
        }) => !isIOS || /^(push|fullScreenModal)$/.test(String(stackPresentation)),
      )
      content = content.slice(Math.max(0, lowest))
    }
    const {x, y} = places.offsetOf(view)
    const inner = sortBy(content, [
      child => Number({...child.view.props, ...child.view.animated}.zIndex ?? 0),
    ])
      .map(child => draw(child.node))
      .join('')
    return [
      isSheet ? `<div style="${FILL}background:#0003"></div>` : '',
      `<div title="${view.viewName}" style="${escape(style.join(''))}"><div style="${escape(look)}"></div>`,
      drawOwn(view, props, frame),
      x || y
        ? `<div style="left:${-x}px;top:${-y}px;width:100%;height:100%">${inner}</div>`
        : inner,
      isScreen(view) ? drawTopBar(view) : '',
      '</div>',
    ].join('')
  }

  const typefaces = Object.entries(typefaceFiles).map(
    ([weight, file]) =>
      `@font-face {font-family: Inter; font-weight: ${weight}; src: url(${pathToFileURL(file).href})}`,
  )
  const alerts = phone.alerts().map(({title}) => `<div class="alert">${escape(title)}</div>`)
  return `<!doctype html><meta charset="utf-8"><style>
    ${typefaces.join('\n')}
    body {margin: 0; height: ${WINDOW.height}px; overflow: hidden; font: 14px Inter; background: #f3c}
    div {position: absolute; box-sizing: border-box}
    svg {display: block}
    p {position: absolute; margin: 0; white-space: pre; text-rendering: geometricPrecision}
    .native {inset: 0; background: #cfd6dc; color: #555; overflow: hidden}
    .alert {inset: 40% 60px auto; padding: 16px; border-radius: 14px; background: #eee; outline: 999px solid #0003}
    .system {inset: 0; z-index: 2; color: #888; pointer-events: none}
  </style>
  ${roots().map(draw).join('')}${alerts.join('')}
  <div class="system">
    <p style="left:32px;top:${isIOS ? 15 : 4}px">9:41</p>
    ${phone.keyboard.isOpen() ? `<div class="native" style="inset:${phone.keyboard.top()}px 0 auto;height:${KEYBOARD_HEIGHT}px">Keyboard</div>` : ''}
    ${isIOS ? '<div style="inset:auto 33% 8px;height:5px;border-radius:3px;background:#888"></div>' : '<p style="left:70px;bottom:14px;word-spacing:90px">◁ ○ □</p>'}
  </div>`
}
