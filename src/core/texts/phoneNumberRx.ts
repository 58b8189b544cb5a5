/** Ten to thirteen digits, with any of - + . ( ) and blanks before each. */
export const phoneNumberRx = /(?:[-+.() ]*\d){10,13}/g;
