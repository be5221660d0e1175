/** Sample members for the special cases of direct chats. */
export const BLOCKED = 'member-blocked';
export const PAID = 'member-paid';
export const SILENT = 'member-silent';
