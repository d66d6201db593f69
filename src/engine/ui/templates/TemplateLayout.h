#pragma once
#include "engine/ui/Label.h"
#include "engine/ui/templates/Attributes.h"

class ControlFace;

// Where an element of a template stands, and how it lays out those inside it.
namespace TemplateLayout {

// What an element gets from those around it.
struct Around {
  enum class Layout { Free, Row, Column, Cells, ScrollDown, ScrollAcross } layout = Layout::Free;
  bool eachFills = false;  // children are as wide as there is room, unless they say otherwise
  Label::Align align = Label::Align::Left;
  ControlFace* face = nullptr;
};

void Place(Attributes& read, Widget& widget, const Around& around);
void ReadPlace(Attributes& read, std::string_view name, Vector2& at);  // "top left": what isn't said stays

void AddPanel(Attributes& read, GameObject* object);
void AddArrangement(Attributes& read, GameObject* object);
void AddScrollView(Attributes& read, GameObject* object);
Around InsideOf(Attributes& read, const GameObject& object);

}  // namespace TemplateLayout
