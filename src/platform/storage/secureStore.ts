export {
  deleteItemAsync as deleteItem,
  getItemAsync as getItem,
  setItemAsync as setItem,
} from 'expo-secure-store';
