Pod::Spec.new do |s|
  s.name           = 'KeyboardManager'
  s.version        = '1.0.0'
  s.summary        = 'Keeps the focused field above the keyboard'
  s.license        = 'UNLICENSED'
  s.author         = 'Quorvi'
  s.homepage       = 'https://app.quorvi.example'
  s.source         = { git: '' }
  s.platforms      = { :ios => '16.4' }
  s.swift_version  = '5.9'
  s.static_framework = true
  s.source_files   = '**/*.swift'
  s.pod_target_xcconfig = { 'DEFINES_MODULE' => 'YES' }
  s.dependency 'ExpoModulesCore'
  # Not IQKeyboardManagerSwift: its version 6 copies its privacy manifest to where the app's belongs.
  s.dependency 'IQKeyboardManager', '~> 6.5.19'
end
