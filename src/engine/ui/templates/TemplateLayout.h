#pragma once
#include "engine/ui/Label.h"
#include "engine/ui/templates/Attributes.h"

class ControlFace;

// The position of a template's element, and the layout of its children.
namespace TemplateLayout {

// The values that an element takes over from its parent.
struct Around {
  enum class Layout { Free, Row, Column, Cells, ScrollDown, ScrollAcross } layout = Layout::Free;
  bool eachFills = false;  // children fill the width by default
  Label::Align align = Label::Align::Left;
  ControlFace* face = nullptr;
};

void Place(Attributes& read, Widget& widget, const Around& around);
void ReadPlace(Attributes& read, std::string_view name, Vector2& at);  // "top left"; an unnamed axis keeps its value

void AddPanel(Attributes& read, GameObject* object);
void AddArrangement(Attributes& read, GameObject* object);
void AddScrollView(Attributes& read, GameObject* object);
Around InsideOf(Attributes& read, const GameObject& object);

}  // namespace TemplateLayout
