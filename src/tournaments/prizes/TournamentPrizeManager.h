/*
 * Holds the widgets of the prize view and two prefabs, one for a ranked amount and one for an item
 * of goods. Init must run before HasPrizes, which keeps no field of its own and answers from the
 * state of a widget.
 */
#pragma once
#include "core/terms/EventCalendarType.h"
#include "engine/ui/Label.h"
#include "engine/ui/TextureWidget.h"
#include "engine/ui/layout/Table.h"
#include "engine/ui/templates/TemplateParts.h"

// Declarations are enough here, as both types are used only by reference.
struct TournamentData;
struct TournamentPhysicalGoodsPrizeData;

// Shows a tournament's prizes: the amount for each place, or pictures of the goods.
class TournamentPrizeManager final : public TemplateParts {
 public:
  void Init(EventCalendarType type, const TournamentData& data);
  bool HasPrizes() const { return !noPrizes->IsActive(); }

 private:
  struct RankingEntry final : TemplateParts {
    Part<Label> rankLabel{this, "rankLabel"};
    Part<Label> payoutLabel{this, "payoutLabel"};
    // Hidden when the amounts are the value of goods instead of credits.
    Part<GameObject> creditMark{this, "creditMark"};
  };
  struct SinglePrizeEntry final : TemplateParts {
    void Init(const TournamentPhysicalGoodsPrizeData& prize);
    Part<Label> headerLabel{this, "headerLabel"};
    Part<Label> bodyLabel{this, "bodyLabel"};
    Part<TextureWidget> image{this, "image"};
  };

  Part<GameObject> prizeListParent{this, "prizeListParent"};
  Part<GameObject> prizeGrid{this, "prizeGrid"};
  // Copied into prizeGrid for each line of the table.
  Part<RankingEntry> rankingEntryPrefab{this, "rankingEntryPrefab"};
  Part<GameObject> totalParent{this, "totalParent"};
  Part<Label> totalPrizeLabel{this, "totalPrizeLabel"};
  Part<GameObject> totalMark{this, "totalMark"};
  Part<GameObject> goodsParent{this, "goodsParent"};
  Part<GameObject> prizeDrawLabel{this, "prizeDrawLabel"};
  Part<GameObject> specialPrizeTable{this, "specialPrizeTable"};
  // Copied into specialPrizeTable for each item of goods.
  Part<SinglePrizeEntry> singlePrizePrefab{this, "singlePrizePrefab"};
  Part<GameObject> noPrizes{this, "noPrizes"};
};
