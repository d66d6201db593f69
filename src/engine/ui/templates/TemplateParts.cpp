/*
 * Binds the members of a panel class to template objects by field name, and turns attribute text
 * into typed values. BindParts calls Bind on the parts that registered with their owner; the Bind
 * methods in the header find objects through FindFields, and tuned values through
 * FindTemplateValue and ReadTemplateValue. Successful field lookups are recorded in one shared
 * set, which FieldsOf later compares with a template's fields, so a panel has to be bound before
 * that comparison.
 */
#include "engine/ui/templates/TemplateParts.h"

#include <charconv>
#include <cstdlib>
#include <cxxabi.h>
#include <set>

#include "engine/object/Log.h"
#include "engine/object/ProcessWide.h"
#include "engine/ui/templates/Attributes.h"
#include "engine/ui/templates/TemplateNode.h"

void BindParts(TemplateParts& owner) {
  for (TemplatePart* part : owner.parts) part->Bind(owner.gameObject);
}

static ProcessWide<std::set<std::string>> wanted;
// The place is part of the key, so fields with the same name in two templates count separately.
static std::string KeyOf(const TemplateNode& node, std::string_view field) {
  return node.Where() + ": the field \"" + std::string(field) + "\"";
}

// Visits an object before its children, which gives the template's order that PartList promises.
static void AddFields(GameObject* object, std::string_view field, std::vector<GameObject*>& found) {
  if (object->templateNode && object->templateNode->HasField(field)) {
    found.push_back(object);
    wanted->insert(KeyOf(*object->templateNode, field));
  }
  for (const auto& child : object->Children()) AddFields(child, field, found);
}
// Compares addresses, not contents: a row must come from this very node tree, so an equal node of
// another panel doesn't match.
static bool Holds(const TemplateNode& node, const TemplateNode* other) {
  return std::ranges::any_of(node.children,
                             [other](const TemplateNode& child) { return &child == other || Holds(child, other); });
}
std::vector<GameObject*> FindFields(GameObject* root, std::string_view field) {
  std::vector<GameObject*> found;
  AddFields(root, field, found);
  // Row templates have been moved to the "Templates" object of the whole panel.
  for (const GameObject* above = root->templateNode ? root->Parent() : nullptr; above; above = above->Parent()) {
    const GameObject* rows = above->FindChild("Templates");
    if (!rows) continue;
    for (const auto& row : rows->Children()) {
      if (row->templateNode && Holds(*root->templateNode, row->templateNode.get())) AddFields(row, field, found);
    }
  }
  return found;
}

std::map<std::string, bool> FieldsOf(const GameObject& root) {
  std::map<std::string, bool> fields;
  const TemplateNode* node = root.templateNode.get();
  if (node && node->Find("template")) return fields;  // a row's fields may be bound later
  if (const std::string* names = node ? node->Find("field") : nullptr) {
    for (const std::string& name : SplitWords(*names))
      fields[KeyOf(*node, name)] = wanted->contains(KeyOf(*node, name));
  }
  for (const auto& child : root.Children()) fields.merge(FieldsOf(*child));
  return fields;
}

// Looks at the root's direct <values> children only; the first one that has the name wins.
const std::string* FindTemplateValue(GameObject* root, std::string_view name) {
  if (!root->templateNode) return nullptr;
  for (const TemplateNode& child : root->templateNode->children) {
    if (child.element == "values") {
      if (const std::string* value = child.Find(name)) return value;
    }
  }
  return nullptr;
}

std::string TypeName(const std::type_info& type) {
  // The demangled text is allocated with malloc, so it is released with free. It is null on
  // failure; then the raw name is used, and free(nullptr) does nothing.
  char* text = abi::__cxa_demangle(type.name(), nullptr, nullptr, nullptr);
  std::string name = text ? text : type.name();
  std::free(text);
  return name;
}

void TemplatePart::Report(const GameObject* at, const std::string& fault) const {
  const std::string where = at->templateNode ? at->templateNode->Where() : at->name;
  Log(LogLevel::Error, where + ": the field \"" + field + "\" " + fault, "panels");
}
// An inactive child of the root, named after the field. Part::Bind adds the required component to
// it, so that the member still points to something.
GameObject* TemplatePart::StandIn(GameObject* root) const {
  const auto object = GameObject::Create(field, root);
  object->SetActive(false);
  return object;
}

template <class T>
static bool ReadNumber(const std::string& text, T& into) {
  T value{};
  const auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), value);
  // The number must span the whole text: "12px" fails, and so does "1.5" for an int, where parsing
  // stops at the point. `into` then keeps its old value.
  if (error != std::errc() || end != text.data() + text.size()) return false;
  into = value;
  return true;
}
bool ReadTemplateValue(const std::string& text, int& into) { return ReadNumber(text, into); }
bool ReadTemplateValue(const std::string& text, float& into) { return ReadNumber(text, into); }
bool ReadTemplateValue(const std::string& text, bool& into) {
  into = text == "true";
  return into || text == "false";
}
bool ReadTemplateValue(const std::string& text, std::string& into) {
  into = text;
  return true;
}

template <class Vector>
static bool ReadCoordinates(const std::string& text, Vector& into) {
  const auto words = SplitWords(text);
  if (words.size() != 1 && words.size() != Vector::length()) return false;
  // The modulo repeats a single word: "2" gives index 0 for each axis, hence (2, 2, 2) for a
  // Vector3. "1 2" was refused above for a Vector3.
  for (int i = 0; i < Vector::length(); ++i) {
    if (!ReadNumber(words[std::size_t(i) % words.size()], into[i])) return false;
  }
  return true;
}
bool ReadTemplateValue(const std::string& text, Vector2& into) { return ReadCoordinates(text, into); }
bool ReadTemplateValue(const std::string& text, Vector3& into) { return ReadCoordinates(text, into); }
bool ReadTemplateValue(const std::string& text, Vector4& into) { return ReadCoordinates(text, into); }
