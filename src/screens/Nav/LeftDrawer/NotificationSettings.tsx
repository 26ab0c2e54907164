/*
 * Shows the switches for push and chat messages. The push switch keeps local state, which is read
 * again whenever the menu is shown and is passed to the store on a change. The chat switch has no
 * state of its own: it shows the user's record, or the value being sent while a change is pending.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Switch } from '@/components/ui/Switch';
import { useAppDispatch } from '@/core/store';
import { useUserInfo, useUserInfoMutation } from '@/data/queryHooks';
import { useIsShown } from '@/navigation/navigator';
import { space } from '@/theme/scale';
import { TranslatedText } from '@/translations/TranslatedText';
import { t } from '@/translations/t';
import { entryTextStyles } from './MenuEntry';
import { setNotifications, wantsPush } from './push';

export function NotificationSettings() {
  const dispatch = useAppDispatch();
  const { data: user, isLoading } = useUserInfo();
  const { mutate, isPending, variables } = useUserInfoMutation();
  const [isPushOn, setPushOn] = useState(false);
  const isShown = useIsShown();

  // The Home tab can change this setting too, so read it each time the menu opens.
  useEffect(() => {
    if (isShown) void wantsPush().then(setPushOn);
  }, [isShown]);

  // This return has to stay below the hooks, because React needs them to run in the same order on
  // every render.
  if (isLoading) return null;
  // Show the new value while it is being saved. If the service refuses it, the old one returns.
  const { chatPushNotification: wantsChat = false } = (isPending ? variables : user) ?? {};

  // Moves the switch at once, without waiting for the dispatched change to finish.
  const changePush = (on: boolean) => {
    setPushOn(on);
    dispatch(setNotifications(on));
  };
  // While push is off, the chat switch shows off and is disabled. This merely masks the saved chat
  // value, so a user who has it on sees it on again as soon as push is on.
  return (
    <>
      <Setting
        textKey="settings_pushNotifications"
        text="Push Notifications"
        isOn={isPushOn}
        onChange={changePush}
      />
      <Setting
        textKey="settings_chatNotifications"
        text="Chat Notifications"
        isOn={isPushOn && wantsChat}
        disabled={!isPushOn}
        onChange={(chatPushNotification) => mutate({ chatPushNotification })}
      />
    </>
  );
}

interface SettingProps {
  textKey: string;
  text: string;
  isOn: boolean;
  disabled?: boolean;
  onChange: (on: boolean) => void;
}

/**
 * The visible text isn't part of the switch, so the switch gets the same translated text as its
 * accessible name. It displays `isOn` and nothing else, so the parent has to change that value for
 * it to move.
 */
function Setting({ textKey, text, isOn, disabled = false, onChange }: SettingProps) {
  return (
    <View style={[styles.setting, disabled && styles.disabled]}>
      <TranslatedText translationKey={textKey} numberOfLines={2} style={styles.text}>
        {text}
      </TranslatedText>
      <Switch
        accessibilityLabel={t(textKey, text)}
        value={isOn}
        disabled={disabled}
        onValueChange={onChange}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  setting: { flexDirection: 'row', alignItems: 'center', gap: space.m, minHeight: 40 },
  disabled: { opacity: 0.5 },
  text: { ...entryTextStyles.small, flex: 1 },
});
