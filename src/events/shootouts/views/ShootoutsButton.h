/*
 * Ties objects on a screen to actions. The template stores the action's name as text, ListenTo
 * connects the buttons to a click listener, and Of turns the clicked object back into an enum
 * value.
 */
#pragma once
#include "engine/ui/templates/TemplateParts.h"
#include "ui/ClickListener.h"

// Defines the action of a control on the shootout screens: <values archetype="LandingPlayNow"/>.
class ShootoutsButton final : public TemplateParts {
 public:
  // Templates refer to these by name, so renaming one breaks the templates that use it. The values
  // count up from -1, which makes LevelSelect 0 and LandingRulesSection 24; the last one then
  // jumps to 28.
  NESTED_ENUM(ArchetypeType, Invalid = -1, LevelSelect, SelectActive, LandingRound, LandingLeaderboard,
              LandingScorecard, LandingPrizes, LandingPlayNow, RulesDone, RulesDismissed, LandingLeaderboardUser,
              SponsorshipActivate, SponsorshipNext, SponsorshipActive, LandingTiebreakerOpen, LandingTiebreakerClose,
              LandingWelcomeClose, LevelInfoRules, LandingPendingStart, LandingPrizeBallDetailCard,
              LandingPrizeDetailCard, LandingPosted, MainMenu, LevelTab, LandingRules, LandingRulesSection,
              LandingPrizePopupInfo = 28)

  ArchetypeType GetArchetype() const { return FindEnum<ArchetypeType>(*archetype).value_or(ArchetypeType::Invalid); }
  // Stores the name rather than the number, so that GetArchetype reads it like a template's text.
  void SetArchetype(ArchetypeType type) { archetype = NameOf(type); }

  // Null, an object without a button and an unknown name all give Invalid, so callers can pass a
  // clicked object unchecked.
  static ArchetypeType Of(const GameObject* clicked) {
    const auto* button = clicked ? clicked->Find<ShootoutsButton>() : nullptr;
    return button ? button->GetArchetype() : ArchetypeType::Invalid;
  }
  // Attaches all buttons below `parent`, including hidden ones. Call this again after adding buttons.
  static void ListenTo(const GameObject* parent, ClickListener& clicks) {
    for (const ShootoutsButton* button : parent->FindAllInChildren<ShootoutsButton>(GameObject::Search::All)) {
      clicks.Attach(button->gameObject);
    }
  }

 private:
  Value<std::string> archetype{this, "archetype", ""};
};
