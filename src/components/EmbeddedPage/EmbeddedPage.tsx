import { useImperativeHandle, useRef } from 'react'
import { Platform, StyleSheet } from 'react-native'
import { WebView } from 'react-native-webview'
import { errorMessagesDict } from '#/core/errors/errorMessagesDict'
import { MoveUpOnKeyboardOpen } from '../layout/MoveUpOnKeyboardOpen'
import { FailedState } from '../messages/FailedState'
import { colors } from '../theme'
import type { EmbeddedPageProps } from './EmbeddedPageProps'
import { PageLoader } from './PageLoader'

/** A web page inside the app. It fills its parent. */
export function EmbeddedPage({
  ref,
  uri,
  title,
  incognito = false,
  userAgent,
  pageScript,
  allowsAddress,
  onMessage,
  onNavigate,
  onLoading,
  onLoadEnd,
  onError,
}: EmbeddedPageProps) {
  const webView = useRef<WebView<object>>(null)
  useImperativeHandle(ref, () => ({ run: (script) => webView.current?.injectJavaScript(script) }), [])

  return (
    // On iOS the web view keeps its inputs above the keyboard by itself.
    <MoveUpOnKeyboardOpen hasKeyboard={Platform.OS === 'android'}>
      <WebView<object>
        ref={webView}
        source={{ uri }}
        accessibilityLabel={title}
        userAgent={userAgent || undefined}
        // Android has one cookie store, which this would empty; it is emptied when the seller changes.
        incognito={incognito && Platform.OS === 'ios'}
        sharedCookiesEnabled={!incognito}
        thirdPartyCookiesEnabled={!incognito}
        useSharedProcessPool
        injectedJavaScriptBeforeContentLoaded={pageScript}
        injectedJavaScriptBeforeContentLoadedForMainFrameOnly={false}
        // Outside its own list, the web view would hand addresses to the system without asking.
        originWhitelist={allowsAddress && ['*']}
        onShouldStartLoadWithRequest={({ url }) => allowsAddress?.(url) ?? true}
        onMessage={({ nativeEvent }) => onMessage?.(nativeEvent.data, nativeEvent.url)}
        onNavigationStateChange={({ url }) => onNavigate?.(url)}
        onLoadProgress={({ nativeEvent }) => onLoading?.(nativeEvent.url)}
        onLoadEnd={({ nativeEvent }) => onLoadEnd?.(nativeEvent.url)}
        onError={onError}
        startInLoadingState
        renderLoading={() => <PageLoader />}
        renderError={() => (
          <FailedState
            message={errorMessagesDict.networkError}
            onRetry={() => webView.current?.reload()}
            backgroundColor={colors.white}
            style={StyleSheet.absoluteFill}
          />
        )}
      />
    </MoveUpOnKeyboardOpen>
  )
}
