import {CodeGenerator, type ConfigPlugin, withPodfile} from 'expo/config-plugins'

const {mergeContents} = CodeGenerator

/** Whoever lets Facebook track him, so that it signs him in, has allowed it to the whole application: its statistics
 * and its deep links would read the advertising id, too, unless they are built without it. */
const withoutAdvertisingId: ConfigPlugin = before =>
  withPodfile(before, mod => {
    const withoutStatistics = mergeContents({
      tag: 'statistics-without-advertising-id',
      src: mod.modResults.contents,
      newSrc: '$RNFirebaseAnalyticsWithoutAdIdSupport = true',
      anchor: /^target /m,
      offset: 0,
      comment: '#',
    }).contents
    mod.modResults.contents = mergeContents({
      tag: 'links-without-advertising-id',
      src: withoutStatistics,
      newSrc: `    installer.pods_project.targets.select { |pod| pod.name == 'BranchSDK' }.each do |pod|
      pod.build_configurations.each do |configuration|
        definitions = Array(configuration.build_settings['GCC_PREPROCESSOR_DEFINITIONS'] || '$(inherited)')
        configuration.build_settings['GCC_PREPROCESSOR_DEFINITIONS'] = definitions + ['BRANCH_EXCLUDE_IDFA_CODE=1']
      end
    end`,
      anchor: /post_install do \|installer\|/,
      offset: 1,
      comment: '#',
    }).contents
    return mod
  })

export default withoutAdvertisingId
