type Fields = { enabled?: boolean; background?: { imageUrl?: string } };

/** Heroes that are switched on and have a picture. */
export const getShownHeroes = <Hero extends object>(heroes: readonly Hero[]): Hero[] =>
  heroes.filter((hero) => {
    const { enabled, background } = hero as Fields;
    return enabled && background?.imageUrl;
  });
