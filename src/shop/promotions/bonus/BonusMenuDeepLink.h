/*
 * Carries the section in which the bonus menu opens.
 */
#pragma once
#include "core/events/DeepLink.h"

struct BonusMenuDeepLink : DeepLink {
  /* The values index the section table and the button list, so all three must keep the same order. */
  enum class Section { Inbox, Goals, Achievements, DailyBonus, Spinner, Scratcher, RedeemCode };
  Section startSection = Section::DailyBonus;
};
