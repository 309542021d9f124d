/*
 * Compares the native projects with what the app's plugins and the code in `src/phone` use. The
 * plugins come from package.json, their Android permissions from their own sources, and the rest
 * from the table `needs`. The first two tests gather what is missing and expect an empty list, so
 * a failure names the absent entries. The last one compares version numbers.
 */
import { readdirSync, readFileSync } from 'node:fs'
import { createRequire } from 'node:module'
import { expect, test } from 'vitest'
import app from '../../package.json' with { type: 'json' }

/**
 * Paths count from the working directory, so the tests must run in the folder that holds
 * `android`, `ios` and `node_modules`.
 */
const read = (path: string) => readFileSync(path, 'utf8')
const project = {
  android: read('android/app/src/main/AndroidManifest.xml'),
  ios: read('ios/App/App/Info.plist'),
}

/**
 * What an installed app declares for a plugin, or for a part of the phone that its web view opens, beside the permissions that
 * the plugin itself names.
 */
const needs: Record<string, { uses?: RegExp; android?: string[]; ios?: string[]; unused?: string[] }> = {
  '@aparajita/capacitor-secure-storage': {},
  '@capacitor-community/contacts': { ios: ['Contacts'] },
  '@capacitor-community/file-opener': { android: ['REQUEST_INSTALL_PACKAGES'] },
  '@capacitor-community/media': {
    ios: ['PhotoLibrary', 'PhotoLibraryAdd'],
    // For apps that show the photos of others.
    unused: ['READ_MEDIA_IMAGES', 'READ_MEDIA_VIDEO'],
  },
  '@capacitor/app': {},
  '@capacitor/camera': { ios: ['Camera', 'PhotoLibrary', 'PhotoLibraryAdd'] },
  '@capacitor/file-transfer': {},
  '@capacitor/filesystem': {},
  '@capacitor/geolocation': { ios: ['LocationWhenInUse', 'LocationAlwaysAndWhenInUse'] },
  '@capacitor/push-notifications': {},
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

/** Android refuses all that a plugin asks for together when the manifest lacks one of them. */
function permissionsOf(plugin: string) {
  const folder = `node_modules/${plugin}/android/src/main`
  // Only the text from the annotation to its class counts, so permissions named elsewhere in the
  // source are left out. A file without the annotation gives undefined, which `join` turns into
  // nothing.
  const declarations = readdirSync(folder, { recursive: true, encoding: 'utf8' })
    .filter((file) => /\.(java|kt)$/.test(file))
    .map((file) => /@CapacitorPlugin\(.*?\bclass /s.exec(read(`${folder}/${file}`))?.[0])
  return declarations.join().match(/(?<=Manifest\.permission\.)\w+/g) ?? []
}

const { resolve } = createRequire(import.meta.url)
/**
 * The name alone is not enough: a plugin also has a `capacitor` field in its own package.json.
 */
const plugins = Object.keys(app.dependencies).filter(
  (name) => name.includes('capacitor') && 'capacitor' in JSON.parse(read(resolve(`${name}/package.json`))),
)

test('both projects have every plugin; `npx cap sync` adds what is missing', () => {
  const [gradle, pods] = [read('android/capacitor.settings.gradle'), read('ios/App/Podfile')]
  expect(plugins.filter((name) => !gradle.includes(`node_modules/${name}/android'`))).toEqual([])
  expect(plugins.filter((name) => !pods.includes(`node_modules/${name}'`))).toEqual([])
})

test('both projects declare what the app uses of the phone', () => {
  const sources = readdirSync('src/phone')
    .filter((file) => !file.endsWith('.test.ts'))
    .map((file) => read(`src/phone/${file}`))
    .join()
  // Entries without `uses` are plugins and drop out here; they come in through `plugins`.
  const parts = Object.keys(needs).filter((part) => needs[part]!.uses?.test(sources))
  const missing = [...plugins, ...parts].flatMap((part) => {
    // A plugin that has no entry in `needs` gets a name that no manifest contains, so the test
    // fails until somebody adds one.
    const { android = [], ios = [], unused = [] } = needs[part] ?? { android: [`what ${part} needs`] }
    const permissions = plugins.includes(part)
      ? permissionsOf(part).filter((name) => !unused.includes(name))
      : []
    // `RECORD_AUDIO` is found as "android.permission.RECORD_AUDIO", `media.action.IMAGE_CAPTURE`
    // without the middle part, and `Contacts` as the key NSContactsUsageDescription.
    return [
      ...[...permissions, ...android].filter(
        (name) => !new RegExp(`"android\\.(permission\\.)?${name}"`).test(project.android),
      ),
      ...ios.filter((name) => !new RegExp(`<key>NS${name}UsageDescription</key>`).test(project.ios)),
    ]
  })
  expect(missing).toEqual([])
})

test('both projects have the version of the app', () => {
  expect(read('android/app/build.gradle')).toContain(`versionName "${app.version}"`)
  const versions = read('ios/App/App.xcodeproj/project.pbxproj').match(/(?<=MARKETING_VERSION = ).+(?=;)/g)
  // The project must hold exactly two such settings, both equal to package.json.
  expect(versions).toEqual([app.version, app.version])
})
