/*
 * Compares the app's dependencies and sources with the text of the native Android and iOS
 * projects, without building either. The plugins come from `package.json`; `needs` ties them, and
 * parts of the phone found by a pattern in the sources, to names in the manifest and keys in
 * `Info.plist`. Paths are relative, so the tests must run from the package's root.
 */
import { readdirSync, readFileSync } from 'node:fs'
import { createRequire } from 'node:module'
import { expect, test } from 'vitest'
import app from '../../package.json' with { type: 'json' }

const read = (path: string) => readFileSync(path, 'utf8')
const project = {
  android: read('android/app/src/main/AndroidManifest.xml'),
  ios: read('ios/App/App/Info.plist'),
}

/** What an installed app declares for a plugin, or for a part of the phone that its web view opens. */
const needs: Record<string, { uses?: RegExp; android?: string[]; ios?: string[] }> = {
  '@aparajita/capacitor-secure-storage': {},
  '@capacitor-community/contacts': { android: ['READ_CONTACTS'], ios: ['Contacts'] },
  '@capacitor-community/file-opener': { android: ['REQUEST_INSTALL_PACKAGES'] },
  '@capacitor/app': {},
  '@capacitor/camera': { android: ['CAMERA'], ios: ['Camera', 'PhotoLibrary', 'PhotoLibraryAdd'] },
  '@capacitor/file-transfer': { android: ['READ_EXTERNAL_STORAGE', 'WRITE_EXTERNAL_STORAGE'] },
  '@capacitor/filesystem': {},
  '@capacitor/geolocation': {
    android: ['ACCESS_COARSE_LOCATION', 'ACCESS_FINE_LOCATION'],
    ios: ['LocationWhenInUse', 'LocationAlwaysAndWhenInUse'],
  },
  '@capacitor/push-notifications': { android: ['POST_NOTIFICATIONS'] },
  '@capacitor/share': {},
  'capacitor-native-settings': {},
  microphone: {
    uses: /audio: true/,
    android: ['RECORD_AUDIO', 'MODIFY_AUDIO_SETTINGS'],
    ios: ['Microphone'],
  },
  'camera of a file chooser': {
    uses: /\.capture = /,
    android: ['media.action.IMAGE_CAPTURE', 'media.action.VIDEO_CAPTURE'],
    ios: ['Camera', 'Microphone'],
  },
}

const { resolve } = createRequire(import.meta.url)
/**
 * `resolve` throws for a package that isn't installed, which fails the whole file before a test
 * runs.
 */
const plugins = Object.keys(app.dependencies).filter(
  (name) => name.includes('capacitor') && 'capacitor' in JSON.parse(read(resolve(`${name}/package.json`))),
)

test('both projects have every plugin; `npx cap sync` adds what is missing', () => {
  const [gradle, pods] = [read('android/capacitor.settings.gradle'), read('ios/App/Podfile')]
  // The closing quote keeps a plugin from passing through a longer name that begins with its own.
  expect(plugins.filter((name) => !gradle.includes(`node_modules/${name}/android'`))).toEqual([])
  expect(plugins.filter((name) => !pods.includes(`node_modules/${name}'`))).toEqual([])
})

test('both projects declare what the app uses of the phone', () => {
  // Test files stay out because the patterns in `needs` match their own source text here, and
  // would count both parts as used.
  const sources = readdirSync('src/phone')
    .filter((file) => !file.endsWith('.test.ts'))
    .map((file) => read(`src/phone/${file}`))
    .join()
  const parts = Object.keys(needs).filter((part) => needs[part]!.uses?.test(sources))
  const missing = [...plugins, ...parts].flatMap((part) => {
    // A plugin without an entry in `needs` gets a name that no manifest holds, so it fails until
    // one is added; `{}` states that it needs nothing.
    const { android = [], ios = [] } = needs[part] ?? { android: [`what ${part} needs`] }
    // `CAMERA` matches `"android.permission.CAMERA"`, and `media.action.IMAGE_CAPTURE` matches
    // without `permission.`.
    return [
      ...android.filter((name) => !new RegExp(`"android\\.(permission\\.)?${name}"`).test(project.android)),
      ...ios.filter((name) => !new RegExp(`<key>NS${name}UsageDescription</key>`).test(project.ios)),
    ]
  })
  expect(missing).toEqual([])
})

test('both projects have the version of the app', () => {
  expect(read('android/app/build.gradle')).toContain(`versionName "${app.version}"`)
  // Exactly two settings must match: a third, or none (`null`), fails too.
  const versions = read('ios/App/App.xcodeproj/project.pbxproj').match(/(?<=MARKETING_VERSION = ).+(?=;)/g)
  expect(versions).toEqual([app.version, app.version])
})
