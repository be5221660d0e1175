import { useQuery } from '@tanstack/react-query';
import { Fragment, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { errorMessage } from '@/api';
import type { RolePermission } from '@/api/community/roles';
import { SavedDialog } from '@/components/dialogs/SavedDialog';
import { useFormState } from '@/components/forms/edits';
import { FormLoader, FormScreen, oncePerVisit } from '@/components/forms/FormScreen';
import { SwitchRow } from '@/components/forms/SwitchRow';
import { NoContent } from '@/components/query/NoContent';
import { useRequest } from '@/components/query/useRequest';
import { Text } from '@/components/text/Text';
import { palette } from '@/config/palette';
import { textStyles } from '@/config/textStyles';
import { useSpaceScope } from '@/state/community/requests';

import { type Role, toggleRight } from './roles';
import { SAVE_FAILED } from './switches';

function RightsForm({ role, loaded }: { role: Role; loaded: RolePermission[] }) {
  const scope = useSpaceScope();
  const [rights, setRights] = useFormState(loaded);
  const [isSaved, setIsSaved] = useState(false);
  const [isSaving, run] = useRequest(role.showError);

  const save = () =>
    void run(
      () => role.save(rights, scope),
      () => setIsSaved(true),
      SAVE_FAILED,
    );

  return (
    <FormScreen title={role.title} onSave={rights.length ? save : undefined} isSaving={isSaving}>
      {role.intro && (
        <>
          <Text style={textStyles.note}>{role.intro}</Text>
          <View style={styles.line} />
        </>
      )}
      {rights.map(({ key, label, value }, index) => (
        <Fragment key={key}>
          {index === 1 && <View style={styles.line} />}
          <SwitchRow label={label} value={!!value} onChange={() => setRights(toggleRight(rights, key))} />
        </Fragment>
      ))}
      {!rights.length && <NoContent subText="There are no permissions to set for this role." />}
      <SavedDialog visible={isSaved} text={role.savedText} />
    </FormScreen>
  );
}

export function RoleSettings({ role }: { role: Role }) {
  const scope = useSpaceScope();
  const query = useQuery({
    queryKey: ['roleRights', role.title, scope],
    queryFn: () =>
      role.read(scope).then(
        (rights = []) => rights.filter(Boolean),
        (reason: unknown) => Promise.reject(errorMessage(reason, SAVE_FAILED)),
      ),
    ...oncePerVisit,
  });
  return (
    <FormLoader title={role.title} query={query}>
      {(loaded) => <RightsForm role={role} loaded={loaded} />}
    </FormLoader>
  );
}

const styles = StyleSheet.create({ line: { height: 1, backgroundColor: palette.seperator } });
