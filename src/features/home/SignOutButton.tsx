import { useState } from 'react';

import { Button } from '@/components/buttons/Button';

import { useSignOut } from './useSignOut';

export function SignOutButton({ label, quiet }: { label: string; quiet?: boolean }) {
  const [isLeaving, setIsLeaving] = useState(false);
  const signOut = useSignOut();
  async function press() {
    setIsLeaving(true);
    setIsLeaving(await signOut());
  }
  return <Button label={label} onPress={() => void press()} busy={isLeaving} quiet={quiet} />;
}
