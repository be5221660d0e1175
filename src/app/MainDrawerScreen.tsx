import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { errorMessage } from '@/api';
import { Loader } from '@/components/query/Loader';
import { ErrorView } from '@/components/query/QueryView';
import { WaysOut } from '@/features/home/WaysOut';
import type { Navigators } from '@/navigation/params';
import { PostSheets } from '@/screens/posts/actions/PostSheets';
import { loginLimitParams } from '@/state/auth/loginLimit';
import { type Opening, startUp } from '@/state/auth/startUp';

import { routes } from './routes/stacks';
import { createRouteStack } from './RouteStack';

const MainStack = createRouteStack<Navigators['main']>(routes.main);

/** The signed-in app: loads the member, then mounts the main stack. */
export function MainDrawerScreen() {
  // The initial route is set once; later responses only update the store.
  const [opening, setOpening] = useState<Opening>();
  const [problem, setProblem] = useState('');
  const [attempt, setAttempt] = useState(0);

  useEffect(() => {
    let isCurrent = true;
    startUp((next) => setOpening((first) => first ?? next)).catch(
      (reason) => isCurrent && setProblem(errorMessage(reason)),
    );
    return () => {
      isCurrent = false;
    };
  }, [attempt]);

  if (opening?.exceeded) {
    return <MainStack initialRouteName="LogoutAllInitialScreen" initialParams={loginLimitParams(opening.exceeded)} />;
  }
  if (opening) {
    return (
      <>
        <MainStack initialRouteName={opening.firstName ? 'Home' : 'AddUserDetails'} />
        <PostSheets />
      </>
    );
  }
  if (!problem) return <Loader />;
  return (
    <View style={styles.page}>
      <ErrorView
        message={problem}
        onRetry={() => {
          setProblem('');
          setAttempt(attempt + 1);
        }}
      />
      <WaysOut />
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, paddingVertical: 24 } });
