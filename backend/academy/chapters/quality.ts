/*
 * Static content for the academy chapter about how filling a meal is for its calories: one guide
 * and two insights, with no logic of its own.
 */
import type { Chapter } from './chapter';

/**
 * The order of `insights` matters, because `currentInsight` finds one by its position, counted
 * from 1. For a user in this chapter, '2' leads to `insights[1]`, "Eat more colors", and to the id
 * `quality-2`.
 */
export const quality: Chapter = {
  slug: 'quality',
  title: 'Meal Quality',
  longTitle: 'Build a Better Plate',
  subtitle: 'What goes into the grade of a meal',
  intro:
    'Every meal is graded on how well it fills you up for its calories. Small swaps do more for the grade than small portions.',
  color: 'green',
  icon: '🥗',
  guides: [['The Dangers of Processed Food', '/academy/food/processing/', 'processing.jpg']],
  insights: [
    {
      title: 'Upgrade your go-to meal',
      description: 'Most of us eat the same handful of meals over and over.',
      recommendation: 'Swap one ingredient in the meal you eat most often.',
      tip: 'Look for it in your food history.',
      days: 5,
    },
    {
      title: 'Eat more colors',
      description: 'Every color on your plate adds different nutrients.',
      recommendation: 'Put three colors on your plate at lunch and at dinner.',
      tip: 'Frozen vegetables count.',
      days: 5,
    },
  ],
};
