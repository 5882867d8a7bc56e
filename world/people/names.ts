/** What the cast is called, from those who have only begun to the strongest. They sound at home in English and German. */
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

/** Those who live in other realms: men and women in turn. */
export const strangers = [
  "Balduin, Ottilie, Corvin, Saskia, Edgar, Philippa, Ferdinand, Gudrun, Gregor, Hermia, Ivo, Jolanda",
  "Kasimir, Leonie, Ludger, Mathilda, Norbert, Odette, Osric, Petronella, Quentin, Ricarda, Roland, Sabina",
  "Severin, Thekla, Tristan, Ursula, Ulrich, Verena, Volker, Wilma, Wendel, Xenia, Yorick, Zelda",
].flatMap(line => line.split(", "))

export const guilds = ["Origami", "Night Owls", "Teestunde", "Papiertiger"]
