import { useState } from 'react';

import { Button } from '@/components/buttons/Button';
import { logoutUser } from '@/state/auth/signOut';

export function SignOutButton({ label, quiet }: { label: string; quiet?: boolean }) {
  const [leaving, setLeaving] = useState(false);
  const leave = () => {
    setLeaving(true);
    void logoutUser();
  };
  return <Button label={label} onPress={leave} busy={leaving} quiet={quiet} />;
}
