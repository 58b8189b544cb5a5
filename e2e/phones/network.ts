import { takeMachineBack } from './machine';

takeMachineBack();
