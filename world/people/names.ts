/** Names of bots, from the weakest to the strongest. They fit English and German. */
export const men = [
  "Odo, Basil, Emil, Jasper, Toby, Linus, Moritz, Finn, Anton, Hugo",
  "Oskar, Silas, Bruno, Theo, Rufus, Caspar, Leander, Konrad, Magnus, Otto",
  "Milo the Late, Felix Fern, Sir Nap, Jonas77, Ben Bramble, Arlo, Kilian, Valentin, Lorenz, Alaric",
].flatMap(line => line.split(", "))

export const women = [
  "Tilda, Juniper, Ida, Wren, Frida, Poppy, Greta, Mina, Selma, Clara",
  "Nora, Hazel, Lotte, Isolde, Romy, Edda, Tansy, Vera, Marlene, Viola",
  "Luna Linden, Ella Elm, Lady Moss, Mia2000, Pia Paper, Ronja, Henrike, Undine, Rosalind, Sieglinde",
].flatMap(line => line.split(", "))

/** Names of bots from other realms, male and female in turn. */
export const strangers = [
  "Balduin, Ottilie, Corvin, Saskia, Edgar, Philippa, Ferdinand, Gudrun, Gregor, Hermia, Ivo, Jolanda",
  "Kasimir, Leonie, Ludger, Mathilda, Norbert, Odette, Osric, Petronella, Quentin, Ricarda, Roland, Sabina",
  "Severin, Thekla, Tristan, Ursula, Ulrich, Verena, Volker, Wilma, Wendel, Xenia, Yorick, Zelda",
].flatMap(line => line.split(", "))

export const guilds = ["Origami", "Night Owls", "Teestunde", "Papiertiger"]
