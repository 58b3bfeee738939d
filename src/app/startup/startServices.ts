import { DependencyManager } from '../../data/core/DependencyManager';
import { DM } from '../services/dependencyManager';

/** Hands the app's services to the data layer, before its first request. */
export const startServices = () => DependencyManager.init(DM);
