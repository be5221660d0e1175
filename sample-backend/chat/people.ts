/** Members of the sample community who are there for their direct chats. */
export const BLOCKED = 'member-blocked';
export const PAID = 'member-paid';
export const SILENT = 'member-silent';
