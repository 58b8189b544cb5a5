/** Recipe pages of all kinds of sites, large and small. */
const ADDRESSES = [
  'https://ronaldluc.com/recipes/chocolate-chip-cookies/',
  'https://michiganplum.org/recipes/kate-s-chocolate-chip-kookies',
  'https://coockmenow.com/chocolate-chip-cookies',
  'https://virginiabloggers.com/chocolate-chip-cookies/',
  'https://prototype27.com/cookies.html',
  'https://ninth.recipes/recipes/the-classic-chocolate-chip-cookie',
  'https://cliqueclack.com/food/2009/07/17/chocolate-chip-cookies-outside-the-box',
  'https://dailynorthwestern.com/2014/04/22/thecurrent/cooking-and-recipes-vegetarian-chili/',
  'https://www.reference.com/food/simple-recipe-making-vegetarian-chili-7f528a00d3c0b70e',
  'https://momswhothink.com/vegetarian-chili-recipe',
  'https://averagejane.blogs.com/average_jane/2013/11/average-jane-makes-delicious-veggie-chili.html',
  'https://jewishfoodexperience.com/recipes/vegetarian-chili-casserole/',
  'https://kathysrecipes.com/pasta/weeknight-meat-lasagna',
  'http://cooksrecipes.com/gmeat/no-fuss_beef_lasagna_recipe.html',
  'https://onlyrecipes.app/recipes/easy-lasagna-recipe',
  'https://bakeitgood.com/recipes/easy-cheesy-beef-lasagna/print',
  'https://recipewise.net/recipe/my-standard-lasagna',
  'https://reallyeats.com/printables/classic-lasagna-recipe-with-bechamel-sauce',
  'https://www.leaf.tv/articles/how-to-make-moist-banana-bread-recipe/',
  'https://www.thespruceeats.com/moist-banana-bread-recipe-995192',
  'https://www.tastiedine.com/moist-banana-bread/',
  'https://kitchrecipes.com/moist-banana-bread-recipe',
  'https://winenfood.com/how-coconut-milk-changes-a-chicken-curry-recipe',
  'https://www.wineselectors.com.au/selector-magazine/food/lyndey-milan-s-chicken-coconut-curry-recipe',
  'https://www.manilaspoon.com/2013/02/coconut-chicken-curry.html',
  'https://washoku.guide/recipe/322352',
  'https://myitalian.recipes/recipe/coconut-chicken-curry',
];

export interface SampleUrl {
  url: string;
  hostname: string;
  path: string;
}

function toSamples(addresses: readonly string[]): SampleUrl[] {
  const samples = new Map<string, SampleUrl>();
  for (const url of addresses) {
    const [, hostname, path] = /^https?:\/\/(?:www\.)?([^/]+)(\/.+)$/.exec(url) ?? [];
    if (hostname && path && !samples.has(hostname)) samples.set(hostname, { url, hostname, path });
  }
  return [...samples.values()].sort((a, b) => (a.hostname < b.hostname ? -1 : 1));
}

/** One page of each site. */
export const sortedUrls = toSamples(ADDRESSES);
