import { useQuery } from '@tanstack/react-query';
import { Fragment } from 'react';
import { StyleSheet, View } from 'react-native';

import { errorMessage } from '@/api';
import type { RolePermission } from '@/api/community/roles';
import type { InSpace } from '@/api/row';
import { FormLoader, FormScreen, oncePerVisit } from '@/components/forms/FormScreen';
import { SwitchRow } from '@/components/forms/SwitchRow';
import { useForm } from '@/components/forms/useForm';
import { NoContent } from '@/components/query/NoContent';
import { Text } from '@/components/text/Text';
import { palette } from '@/config/palette';
import { textStyles } from '@/config/textStyles';
import { useSpaceScope } from '@/state/community/requests';

import { type Role, toggleRight } from './roles';
import { SAVE_FAILED } from './switches';

const readRights = async (role: Role, scope: InSpace) => ((await role.read(scope)) ?? []).filter(Boolean);

function RightsForm({ role, loaded }: { role: Role; loaded: RolePermission[] }) {
  const scope = useSpaceScope();
  const form = useForm({
    subject: role.subject,
    id: scope.space_id ?? 'only',
    load: () => ({ rights: loaded }),
    async send(_values, editsOver) {
      const { rights } = editsOver({ rights: await readRights(role, scope) });
      return role.save(rights, scope);
    },
    done: () => ({ dialog: role.savedText }),
    otherwise: SAVE_FAILED,
    showError: role.showError,
  });
  const { rights } = form.values;

  return (
    <FormScreen title={role.title} form={rights.length ? form : undefined}>
      {role.intro && (
        <>
          <Text style={textStyles.note}>{role.intro}</Text>
          <View style={styles.line} />
        </>
      )}
      {rights.map(({ key, label, value }, index) => (
        <Fragment key={key}>
          {index === 1 && <View style={styles.line} />}
          <SwitchRow label={label} value={!!value} onChange={() => form.change({ rights: toggleRight(rights, key) })} />
        </Fragment>
      ))}
      {!rights.length && <NoContent subText="There are no permissions to set for this role." />}
    </FormScreen>
  );
}

export function RoleSettings({ role }: { role: Role }) {
  const scope = useSpaceScope();
  const query = useQuery({
    queryKey: ['roleRights', role.title, scope],
    queryFn: () =>
      readRights(role, scope).catch((reason: unknown) => Promise.reject(errorMessage(reason, SAVE_FAILED))),
    ...oncePerVisit,
  });
  return (
    <FormLoader title={role.title} query={query}>
      {(loaded) => <RightsForm role={role} loaded={loaded} />}
    </FormLoader>
  );
}

const styles = StyleSheet.create({ line: { height: 1, backgroundColor: palette.seperator } });
