/*
 * Declares the rules panel and the two kinds of slide that need data from the shootout. Init
 * passes one visitor and session to the slides, and the rounds slide passes the visitor on to its
 * cards, so their failures end up in one place. The order of use is: create the panel, call Init,
 * check the visitor, then ask for the click listener.
 */
#pragma once
#include "core/text/TimeSpanString.h"
#include "engine/ui/Label.h"
#include "events/shootouts/views/IShootoutsComponent.h"
#include "events/shootouts/views/ShootoutsButton.h"
#include "net/records/ShootoutData.h"
#include "ui/BasePanel.h"
#include "ui/widgets/UISlideShow.h"

struct ShootoutsComponentVisitor;
struct ShootoutsModel;
struct ShootoutsNavSession;

// How long a round lasts, and how many holes it has.
class ShootoutsRulesRoundCard final : public TemplateParts {
 public:
  void Init(ShootoutsComponentVisitor& visitor, const ShootoutData::Round& round, TimeSpan timeSpan);
  std::int32_t GetRoundNumber() const { return roundNumber; }

 private:
  static std::string HoleString(ShootoutsComponentVisitor& visitor, std::int32_t holeCount);
  std::string SpanString(ShootoutsComponentVisitor& visitor, TimeSpan timeSpan) const;

  // Has to be set for each card; the default 0 matches no round, as the lookup starts at 1.
  Value<int> roundNumber{this, "roundNumber", 0};
  Part<Label> name{this, "roundName"};
  Part<Label> span{this, "span"};
  // Has the same part name as the label above: this one formats the text and the label shows it.
  Part<TimeSpanString> timeSpanString{this, "span"};
  Part<Label> holes{this, "holes"};
};

// Needs a loaded shootout and a card for each round; the first one missing is reported as a
// failure.
class ShootoutsRulesRoundsSlide final : public IShootoutsComponent {
 public:
  void Init(ShootoutsComponentVisitor& visitor, const Ref<ShootoutsNavSession>& session) override;

 private:
  PartList<ShootoutsRulesRoundCard> roundCards{this, "roundCards"};
};

// The cut after each round.
class ShootoutsRulesCutLineSlide final : public IShootoutsComponent {
 public:
  void Init(ShootoutsComponentVisitor& visitor, const Ref<ShootoutsNavSession>& session) override;
  static float GetRoundPercentage(const ShootoutsModel& model);

 private:
  Part<Label> cutLineLabel{this, "cutLineLabel"};
};

// The rules, slide by slide.
class ShootoutsRulesPanel final : public BasePanel {
 public:
  void Init(ShootoutsComponentVisitor& visitor, const Ref<ShootoutsNavSession>& session);
  Ref<ClickListener> CreateClickListener() const;

 private:
  Part<UISlideShow> slideShow{this, "slideShow"};
  PartList<ShootoutsButton> buttons{this, "shootoutsButtons"};
};

// The caller takes charge of the panel and has to destroy it.
Ref<ShootoutsRulesPanel> CreateShootoutsRulesPanel();
