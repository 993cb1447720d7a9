Pod::Spec.new do |s|
  s.name           = 'CrashTester'
  s.version        = '1.0.0'
  s.summary        = 'Ends the app, for testers who want to see whether a crash is reported.'
  s.license        = 'UNLICENSED'
  s.author         = 'Ostrel'
  s.homepage       = 'https://ostrel.example'
  s.platforms      = { :ios => '16.4' }
  s.swift_version  = '5.9'
  s.source         = { :path => '.' }
  s.static_framework = true
  s.dependency 'ExpoModulesCore'
  s.source_files   = '**/*.swift'
  s.pod_target_xcconfig = { 'DEFINES_MODULE' => 'YES' }
end
