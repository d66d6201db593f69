/*
 * Declares a list row whose parts are tied to elements by name, with Init as the step that gives
 * them content. A screen that finds the row for a click reads `tournament` to learn which ranking
 * to open.
 */
#pragma once
#include <memory>

#include "engine/ui/Label.h"
#include "engine/ui/controls/Button.h"
#include "engine/ui/templates/TemplateParts.h"

struct BaseTournamentData;

// A tournament that has ended, as a row: `Tournaments2021/ResultEntry`. It leads to the ranking.
class TournamentResultEntry final : public TemplateParts {
 public:
  void Init(const std::shared_ptr<BaseTournamentData>& to);

  // Null until Init has run. Copying it shares ownership, so the record outlives the row.
  std::shared_ptr<BaseTournamentData> tournament;
  Part<Button> button{this, "button"};

 private:
  Part<GameObject> entredParent{this, "entredParent"};
  Part<Label> idLabel{this, "idLabel"};
  Part<Label> dateLabel{this, "dateLabel"};
  Part<Label> typeLabel{this, "typeLabel"};
  Part<Label> nameLabel{this, "nameLabel"};
  Part<Label> tierLabel{this, "tierLabel"};
  Part<Label> entryFeeLabel{this, "entryFeeLabel"};
  Part<GameObject> entryFeeCoinSprite{this, "entryFeeCoinSprite"};
  Part<Label> playersLabel{this, "playersLabel"};
};
