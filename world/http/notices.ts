/** Notices on the login screen, by language. */
export const notices: Readonly<Record<string, readonly { title: string; text: string }[]>> = {
  en: [
    {
      title: "Welcome to the paper realm",
      text: "Everything here was cut, folded and glued by hand: the hills, the boxes, you. Open what you find, wear what fits and follow the road. It is longer than it looks.",
    },
    {
      title: "Rest pays",
      text: "Close the book whenever you like. The road goes on giving for eight hours, and your fire keeps it all warm.",
    },
    {
      title: "Two small gifts",
      text: "Tap your portrait, then “Gift code”, and type PAPER. CRANE brings something else. Each code works once.",
    },
    { title: "Be kind", text: "Behind every hero stands somebody who had a long day. Say hello." },
  ],
  de: [
    {
      title: "Willkommen im Papierreich",
      text: "Hier ist alles von Hand geschnitten, gefaltet und geklebt: die Hügel, die Kisten, du. Öffne, was du findest, trag, was passt, und folge dem Weg. Er ist länger, als er aussieht.",
    },
    {
      title: "Rast lohnt sich",
      text: "Klapp das Buch zu, wann immer du magst. Der Weg gibt noch acht Stunden lang, und dein Feuer hält alles warm.",
    },
    {
      title: "Zwei kleine Geschenke",
      text: "Tipp auf dein Bild, dann auf „Geschenkcode“, und gib PAPER ein. CRANE bringt etwas anderes. Jeder Code gilt einmal.",
    },
    { title: "Sei nett", text: "Hinter jedem Helden steckt jemand, der einen langen Tag hatte. Sag hallo." },
  ],
}
