/**
 * Appends a Groovy block to the root Gradle file of the Android project, which edits the web
 * view's Java source when Gradle evaluates it.
 */
const { withProjectBuildGradle } = require('expo/config-plugins');

/**
 * `$name` has no braces, so JavaScript leaves it for Groovy to fill in.
 */
const MEND = `
// A page that asks for the camera would get it without a question as soon as the client itself may use it.
project(':react-native-webview').file('src/main/java/com/reactnativecommunity/webview/RNCWebChromeClient.java').with {
  def grants = 'androidPermission = Manifest.permission.CAMERA;'
  def refuses = 'androidPermission = null; // no page gets the camera'
  if (text.contains(grants)) text = text.replace(grants, refuses)
  if (!text.contains(refuses)) throw new GradleException("$name has changed: does it refuse the camera to pages?")
}
`;

/** Games and payment pages come from outside, and react-native-webview has no setting for this. */
module.exports = (config) =>
  withProjectBuildGradle(config, (native) => {
    // A prebuild over an existing project finds the block there and doesn't append it twice.
    if (!native.modResults.contents.includes(MEND)) native.modResults.contents += MEND;
    return native;
  });
