#pragma once
#include <memory>

#include "engine/ui/Label.h"
#include "engine/ui/controls/ControlFace.h"
#include "engine/ui/templates/Attributes.h"
#include "engine/ui/templates/TemplateFile.h"

class ParticleSystem;

// Makes objects from the elements of a template.
class TemplateBuilder {
 public:
  using Tree = std::shared_ptr<const TemplateNode>;
  static Ref<GameObject> Build(const Tree& tree, GameObject* parent);
  static Ref<GameObject> BuildRow(const Tree& tree, GameObject* parent);  // as if it were written inside `parent`

  // What objects of the world can have, too.
  static void AddTween(const TemplateNode& node, GameObject* object);
  static void AddSound(const TemplateNode& node, GameObject* object);
  static void AddAnimation(const TemplateNode& node, GameObject* object);
  static void ReadParticles(Attributes& read, ParticleSystem& system);

 private:
  // What an element gets from those around it.
  struct Around {
    enum class Layout { Free, Row, Column, Cells, ScrollDown, ScrollAcross } layout = Layout::Free;
    bool eachFills = false;  // children are as wide as there is room, unless they say otherwise
    Label::Align align = Label::Align::Left;
    ControlFace* face = nullptr;
  };

  explicit TemplateBuilder(Tree tree) : tree(std::move(tree)) {}
  Ref<GameObject> Make(const TemplateNode& node, GameObject* parent, const Around& around);
  void MakeChildren(const TemplateNode& node, GameObject* object, const Around& inside);

  static Widget* AddWidget(Attributes& read, GameObject* object, const Around& around);
  static Label* AddLabel(Attributes& read, GameObject* object, const Around& around);
  static Widget* AddSprite(Attributes& read, GameObject* object, const Around& around);
  static void Place(Attributes& read, Widget& widget, const Around& around);
  static void ReadPlace(Attributes& read, std::string_view name, Vector2& at);
  static void AddArrangement(Attributes& read, GameObject* object);
  static void AddScrollView(Attributes& read, GameObject* object);
  static Around InsideOf(Attributes& read, const GameObject& object);
  static void AddPanel(Attributes& read, GameObject* object);
  static void AddControl(Attributes& read, GameObject* object);

  static Widget* AddParticles(Attributes& read, GameObject* object);

  const Tree tree;
  GameObject* root = nullptr;
  Ref<GameObject> rows;  // where the templates of rows stand, switched off
};
