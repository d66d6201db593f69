/*
 * Carries a section of the bonus menu in a link, DailyBonus unless the sender sets another.
 */
#pragma once
#include "core/deeplinks/DeepLink.h"

struct BonusMenuDeepLink : DeepLink {
  enum class Section { Inbox, Goals, Achievements, DailyBonus, Spinner, Scratcher, RedeemCode };
  Section startSection = Section::DailyBonus;
};
