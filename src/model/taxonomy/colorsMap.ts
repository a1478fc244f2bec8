/**
 * Gives our colour identifiers their values on eight marketplaces: a name on some, a numeric code
 * held as text on others. `colorsMapper` reads a row forwards, and `colorsReverseMapper` searches
 * the rows for the last one that holds a given value. Etsy's '1213' stands under both `t_Tan` and
 * `t_Beige` and so reads back as `t_Beige`, as does Mercari's '4', which `t_Cream` shares. An
 * empty text, such as Mercari's cell for `t_Tan`, means that there is no value to send; the cell
 * must still be written, since `ColorCells` demands all eight.
 */
export type ColorCells = Record<'ebay' | 'etsy' | 'poshmark' | 'mercari' | 'grailed' | 'tradesy' | 'depop' | 'vinted', string>

/** The order matters: where two colours share a value, the way back gives the later one. */
export const colorsMap = {
"t_Black": { ebay: "Black", etsy: "1", poshmark: "Black", mercari: "1", grailed: "Black", tradesy: "Black", depop: "black", vinted: "1" },
"t_Blue": { ebay: "Blue", etsy: "2", poshmark: "Blue", mercari: "8", grailed: "Blue", tradesy: "Blue", depop: "blue", vinted: "9" },
"t_Brown": { ebay: "Brown", etsy: "3", poshmark: "Brown", mercari: "12", grailed: "Brown", tradesy: "Brown", depop: "brown", vinted: "2" },
"t_Cream": { ebay: "Cream", etsy: "1218", poshmark: "Cream", mercari: "4", grailed: "Cream", tradesy: "Cream", depop: "cream", vinted: "20" },
"t_Gold": { ebay: "Gold", etsy: "1214", poshmark: "Gold", mercari: "13", grailed: "Gold", tradesy: "Gold", depop: "gold", vinted: "14" },
"t_Gray": { ebay: "Gray", etsy: "5", poshmark: "Gray", mercari: "2", grailed: "Gray", tradesy: "Gray", depop: "grey", vinted: "3" },
"t_Green": { ebay: "Green", etsy: "4", poshmark: "Green", mercari: "9", grailed: "Green", tradesy: "Green", depop: "green", vinted: "10" },
"t_Orange": { ebay: "Orange", etsy: "6", poshmark: "Orange", mercari: "11", grailed: "Orange", tradesy: "Orange", depop: "orange", vinted: "11" },
"t_Pink": { ebay: "Pink", etsy: "7", poshmark: "Pink", mercari: "6", grailed: "Pink", tradesy: "Pink", depop: "pink", vinted: "5" },
"t_Purple": { ebay: "Purple", etsy: "8", poshmark: "Purple", mercari: "7", grailed: "Purple", tradesy: "Purple", depop: "purple", vinted: "6" },
"t_Red": { ebay: "Red", etsy: "9", poshmark: "Red", mercari: "5", grailed: "Red", tradesy: "Red", depop: "red", vinted: "7" },
"t_Silver": { ebay: "Silver", etsy: "1215", poshmark: "Silver", mercari: "14", grailed: "Silver", tradesy: "Silver", depop: "silver", vinted: "13" },
"t_Yellow": { ebay: "Yellow", etsy: "11", poshmark: "Yellow", mercari: "10", grailed: "Yellow", tradesy: "Yellow", depop: "yellow", vinted: "8" },
"t_Tan": { ebay: "Tan", etsy: "1213", poshmark: "Tan", mercari: "", grailed: "Tan", tradesy: "Tan", depop: "tan", vinted: "16" },
"t_White": { ebay: "White", etsy: "10", poshmark: "White", mercari: "3", grailed: "White", tradesy: "White", depop: "white", vinted: "12" },
"t_Multicolor": { ebay: "Multicolor", etsy: "", poshmark: "", mercari: "", grailed: "Multicolor", tradesy: "Multicolor", depop: "multi", vinted: "15" },
"t_Beige": { ebay: "Beige", etsy: "1213", poshmark: "Beige", mercari: "4", grailed: "Beige", tradesy: "Beige", depop: "", vinted: "4" },
} as const satisfies Record<string, ColorCells>

/**
 * The exact identifiers rather than `string`: `as const satisfies` checks the cells of a row but
 * keeps the literal keys. Letter case counts, so `t_gray` is no `ColorId`.
 */
export type ColorId = keyof typeof colorsMap
