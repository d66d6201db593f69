#pragma once
#include <cstdint>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "engine/data/DateTime.h"
#include "engine/draw/Color.h"
#include "engine/object/Routine.h"

class BasePanel;
class GameObject;
class Grid;
class Label;
class ScrollView;
class Table;
class Texture;

// What screens and commands share: ending and showing panels, lists whose content has changed, labels and pictures.
namespace PanelLogic {
// Panels. Absent ones are skipped, so that owners need not know whether a panel has gone already.
void DestroyPanel(BasePanel* panel);
void SetPanelVisibility(BasePanel* panel, bool isVisible);
void FadeOut(const BasePanel& panel, float seconds);
void FadeIn(const BasePanel& panel, float seconds);
void AddChild(GameObject* parent, GameObject* child);  // to its middle, unturned and in full size

// A frame after their content has changed, when sizes are known.
Routine RepositionTable(Ref<Table> table);
Routine RepositionGrid(Ref<Grid> grid);
Routine CenterOn(Ref<GameObject> list, Ref<GameObject> child);  // it scrolls freely afterwards
Routine RepositionScrollViewAndShowTopOfView(Ref<Table> table, Ref<ScrollView> scrollView, bool scrollBars);
Routine RepositionScrollViewAndShowTopOfView(Ref<Grid> grid, Ref<ScrollView> scrollView, bool scrollBars);

// Labels
float GetUILabelLengthInPixels(Label& label);
// Ends a text that doesn't fit with `extension`, after its last whole word if asked.
void AbbreviateLabelString(Label& label, bool lastWordComplete, std::string_view extension);

// Pictures
Ref<Texture> DuplicateTexture(Texture* source);  // a readable one
void TintTexture(Texture& texture, const Color& tintColor);

// The next moment, in UTC, at that hour of that day of the week.
DateTime GetDateTimeClosing(DateTime::Day day, int hourNeeded);
std::string CalculateTimeLeftText();  // until the coin leaderboard starts anew: "2D 5H 30M"
}  // namespace PanelLogic
