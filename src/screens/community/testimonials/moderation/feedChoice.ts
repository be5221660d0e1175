export const hasAll = (chosen: string[], all: string[]) => all.every((id) => chosen.includes(id));

export const toggleAll = (chosen: string[], all: string[]) => (hasAll(chosen, all) ? [] : all);

/** The spaces shown before "Show more" is pressed. */
export const firstOf = <Space>(spaces: Space[]) => (spaces.length > 5 ? spaces.slice(0, 4) : spaces);
