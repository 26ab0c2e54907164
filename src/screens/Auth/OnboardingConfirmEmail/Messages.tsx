/*
 * Shows the outcome of the last confirm-email request, as an error or as an info text, both read
 * from the slice. When an error times out it is cleared here, whereas an info text stays until the
 * next request to send or check a code clears it.
 */
import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { slideIn } from '@/components/ui/entrances';
import { ValidationMessage } from '@/components/ui/ValidationMessage';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { colors } from '@/theme/colors';
import { Text } from '@/theme/Text';
import { authTextStyles } from '../kit/authTextStyles';
import { confirmEmailSlice } from './slice';

export function Messages() {
  const dispatch = useAppDispatch();
  const { error, info } = useAppSelector((state) => state.screens.auth.OnboardingConfirmEmail);
  // Both are empty strings at the start, so the reserved height of the area is not taken up
  // either.
  if (!error && !info) return null;
  return (
    <View style={styles.area}>
      <ValidationMessage message={error} handleTimeout={() => dispatch(confirmEmailSlice.clearError())} />
      {info ? (
        <Animated.View role="status" style={slideIn(300)}>
          <Text style={styles.info}>{info}</Text>
        </Animated.View>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  area: { minHeight: 19.2 },
  info: { ...authTextStyles.note, color: colors.white },
});
