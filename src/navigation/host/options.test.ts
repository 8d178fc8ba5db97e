import {mergeOptions} from './options'

test('records merge member by member, lists, colours and components as a whole', () => {
  const save = {id: 'save', text: 'Save'}
  const below = {
    topBar: {
      background: {color: {light: '#fff', dark: '#000'}},
      rightButtons: [{id: 'edit', text: 'Edit'}],
      title: {text: 'Care', component: {name: 'Fading', id: 'title', passProps: {height: 90}}},
    },
  }
  const above = {
    topBar: {
      background: {color: '#1f69f2'},
      rightButtons: [save],
      title: {text: undefined, component: {name: 'Plain'}},
    },
  }
  expect(mergeOptions(below, above)).toEqual({
    topBar: {
      background: {color: '#1f69f2'},
      rightButtons: [save],
      title: {text: 'Care', component: {name: 'Plain'}},
    },
  })
  expect(below.topBar.title.component.name).toBe('Fading')
})
