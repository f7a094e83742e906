export { AcademyRoadmap, type AcademyRoadmapProps } from '../roadmap/AcademyRoadmap';
