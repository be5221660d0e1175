/** The fields that every offering's form starts with. */
export type Details = { title: string; description: string; logo: string | null };

export const detailsOf = (title = '', description = '', logo?: string): Details => ({
  title,
  description,
  logo: logo || null,
});

export type DetailTexts = { header: string; titlePlaceholder: string; descriptionHint: string };
