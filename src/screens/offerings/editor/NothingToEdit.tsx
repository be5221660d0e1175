/*
 * Shows a dead-end screen with the caller's title above one fixed text.
 */
import { DeadEnd } from '@/components/DeadEnd';

export const NothingToEdit = ({ title }: { title: string }) => <DeadEnd title={title} text="There is nothing here." />;
