import { parseDocument } from 'htmlparser2';
import { expect, it } from 'vitest';
import { chooseRecipe, parseRecipeDataFromDOM } from './recipePage';
import { type ImportedRecipe, translateRecipeSchemaToImportedRecipe } from './schemaOrgRecipe';

const data = (text: string, type = 'application/ld+json') => `<script type="${type}">${text}</script>`;

function read(head: string) {
  const page = parseDocument(`<head><meta property="og:title" content="Our site | Home">${head}</head>`);
  const recipe = chooseRecipe(parseRecipeDataFromDOM(page));
  return recipe && translateRecipeSchemaToImportedRecipe(recipe, 'https://a.example/soup', page);
}

const site = data('{"@context":"https://schema.org","@type":"WebSite","name":"Our site"}');

it.each<[page: string, head: string, expected: Partial<ImportedRecipe>]>([
  [
    'of a blog with plugins',
    site +
      data(
        `{"@context":"https://schema.org","@graph":[{"@type":"Article","headline":"Soep"},{"@type":"ImageObject","@id":"#photo"},
        {"@type":["Recipe"],"name":"Soep","image":{"@id":"#photo"},"author":{"@id":"#ann"},"recipeYield":["4","4 personen"],
        "recipeIngredient":["2 uien","1 l water"],"recipeInstructions":[{"@type":"HowToSection","name":"Soep",
        "itemListElement":[{"@type":"HowToStep","name":"Snij","text":"Snij de uien.","url":"#1"},{"@type":"HowToStep","text":"Kook."}]}]}]}`,
        'application/ld+json; charset=utf-8',
      ),
    { name: 'Soep', servings: '4', ingredients: '2 uien\n1 l water', directions: 'Snij de uien.\n\nKook.' },
  ],
  [
    'whose other plugin only rates',
    data(
      '{"@context":"https://schema.org","@type":"Recipe","name":"Soup","aggregateRating":{"ratingValue":5}}',
    ) + data('[{"@type":"Recipe","name":"Soup","recipeIngredient":[],"ingredients":["salt"]}]'),
    { ingredients: 'salt' },
  ],
  [
    'that is about its recipe',
    data('{"@type":"WebPage","mainEntity":{"@type":"http://schema.org/Recipe","name":"Soup"}}'),
    { name: 'Soup' },
  ],
  [
    'with line breaks and tabs inside texts, beside a block that ends too early',
    data('{"@type":"BreadcrumbList","itemListElement":[') +
      data('{"@type":"Recipe","name":"Fish\tsoup","recipeInstructions":"Chop.\r\n\r\nBoil\\nfor an hour."}'),
    { name: 'Fish soup', directions: 'Chop.\nBoil\nfor an hour.' },
  ],
  [
    'written by hand',
    data(`//<![CDATA[
      /* our "best" */
      {"@type":"Recipe", // the soup
  "prepTime": , "name":"Grandma\\'s 9" pie", "url":"https://a.example/pie", "description":"",
       "recipeIngredient":["1 \\"big\\" egg", "flour",, ],
      };
      //]]>`),
    { name: 'Grandma\'s 9" pie', ingredients: '1 "big" egg\nflour' },
  ],
  [
    'with lists as one text',
    data(`{"@type":"Recipe","name":"A","recipeIngredient":"2 eggs<br>1 cup flour\\n salt","keywords":"a,b",
      "recipeInstructions":"<ol><li>Mix <b>well</b>.</li><li>Bake.</li></ol>"}`),
    { ingredients: '2 eggs\n1 cup flour\nsalt', directions: 'Mix well.\nBake.', tags: ['a', 'b'] },
  ],
  [
    'with sections of all kinds',
    data(`{"@type":"Recipe","name":"A","recipeInstructions":{"@type":"HowToSection","itemListElement":[
      {"@type":"HowToSection","name":"Dough","itemListElement":{"@type":"HowToStep","text":"Knead."}},
      {"@type":"HowToSection","name":"Rest"}, {"@type":"HowToSection","text":"Roll."}, null,
      {"@type":"HowToStep","itemListElement":[{"@type":"HowToDirection","text":"Bake."}]}, "Eat."]}}`),
    { directions: 'Knead.\n\nRest\n\nRoll.\n\nBake.\n\nEat.' },
  ],
  [
    'whose paragraphs touch',
    data(`{"@type":"Recipe","name":"A","description":"<p>Lekker.</p><p>En &amp;eacute;cht&nbsp;snel!</p>",
      "recipeInstructions":[{"text":"Maak deeg.<br />Stap 3:<br>Voeg &lt;i&gt;zout&lt;/i&gt; toe."}]}`),
    { description: 'Lekker. En écht snel!', directions: 'Maak deeg.\nStap 3:\nVoeg zout toe.' },
  ],
  [
    'with objects, numbers and nothing where texts are usual',
    data(`{"@type":"Recipe","name":{"@value":"A"},"description":{"@type":"Text","text":"Good."},"recipeYield":4,
      "recipeCuisine":{"@type":"Thing","name":"Thai"},"recipeCategory":null,"recipeIngredient":[{"name":"1 egg"}],
      "keywords":[{"@type":"DefinedTerm","name":"quick"},null,"warm"],"image":["//a.example/1.jpg"]}`),
    {
      name: 'A',
      description: 'Good.',
      servings: '4',
      cuisine: 'Thai',
      category: '',
      ingredients: '1 egg',
      tags: ['quick', 'warm'],
      photoUrl: 'https://a.example/1.jpg',
    },
  ],
  [
    'whose lists are objects',
    data(`{"@type":"Recipe","name":"A","recipeIngredient":{"@type":"ItemList","itemListElement":["1 egg","salt"]},
      "recipeInstructions":{"0":{"@type":"HowToStep","text":"Boil."},"2":{"@type":"HowToStep","text":"Eat."}}}`),
    { ingredients: '1 egg\nsalt', directions: 'Boil.\n\nEat.' },
  ],
  [
    'that writes names and types in its own letters',
    site +
      data(`{"@Context":"http://Schema.org","@type":"recipe","Name":"Soup","RecipeIngredient":["salt"],"text":"Mine",
        "recipeinstructions":[{"@type":"howtostep","Text":"Boil."}],"recipeYield":"4","recipeyield":"5"}`),
    { name: 'Soup', ingredients: 'salt', directions: 'Boil.', servings: '4' },
  ],
  [
    'that lists its only recipe',
    site +
      data(`{"@type":"ItemList","itemListElement":[{"@type":"ListItem","position":1,
        "item":{"@type":"Recipe","name":"Soup","recipeIngredient":["salt"]}}]}`),
    { name: 'Soup', ingredients: 'salt' },
  ],
  [
    'that lists several',
    data(`{"@type":"ItemList","itemListElement":[{"@type":"Recipe","name":"Soup","recipeIngredient":["salt"]},
      {"@type":"Recipe","name":"Pie","url":"/pie"}]}`),
    { name: 'Our site', ingredients: '' },
  ],
  [
    'that writes no days into its times',
    data('{"@type":"Recipe","name":"A","prepTime":"P0Y0M0DT0H35M0.000S","cookTime":"P0DT1H"}'),
    { prepTime: { minutes: 35 }, totalTime: { hours: 1, minutes: 35 } },
  ],
  ['without any', data('{"@type":"Recipe","name":"A","keywords":null}'), { tags: [], ingredients: '' }],
])('reads the recipe of a page %s', (_, head, expected) => {
  expect(read(head)).toMatchObject(expected);
});

it('fails where the only data that could hold a recipe are unreadable', () => {
  expect(() => read(site + data('{"@type":"Recipe","name":'))).toThrow();
});
