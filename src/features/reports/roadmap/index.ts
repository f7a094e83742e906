export { AcademyRoadmap, type AcademyRoadmapProps } from './AcademyRoadmap';
