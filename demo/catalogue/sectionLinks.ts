/** Cards that open another section. */
export const sectionLinks = [
  { id: 901, sectionName: 'docs', title: 'Docs', genre: 'documentary', mood: 'forest dawn' },
  {
    id: 902,
    sectionName: 'Kids & Family',
    title: 'Kids & Family',
    genre: 'kids',
    mood: 'sky day',
  },
  { id: 903, sectionName: 'browse', title: 'Browse', genre: 'film', mood: 'city dusk' },
  { id: 904, sectionName: 'schedule', title: 'Schedule', genre: 'sport', mood: 'pitch night' },
  { id: 906, sectionName: 'home', title: 'Home', genre: 'drama', mood: 'harbour dusk' },
];
