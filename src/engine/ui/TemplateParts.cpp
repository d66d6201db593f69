/*
 * Connects a component's declared parts to the objects of a template, and turns the template's
 * texts into values. The finders go by the template node an object carries, so an object without
 * one never matches itself.
 */
#include "engine/ui/TemplateParts.h"

#include <charconv>
#include <cstdlib>
#include <cxxabi.h>

#include "engine/object/Log.h"
#include "engine/ui/TemplateNode.h"

void BindParts(TemplateParts& owner) {
  for (TemplatePart* part : owner.parts) part->Bind(owner.gameObject);
}

// Goes depth first, each object before its children, and also looks below objects that have no
// template node.
std::vector<GameObject*> FindFields(GameObject* root, std::string_view field) {
  std::vector<GameObject*> found;
  if (root->templateNode && root->templateNode->HasField(field)) found.push_back(root);
  for (const auto& child : root->Children()) {
    const auto below = FindFields(child, field);
    found.insert(found.end(), below.begin(), below.end());
  }
  return found;
}

// Looks only in the "values" elements directly under the root's node; the first one with the name
// wins.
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
  // The result is allocated with malloc and must be freed here. It is null on failure, and then
  // the raw name is used.
  char* text = abi::__cxa_demangle(type.name(), nullptr, nullptr, nullptr);
  std::string name = text ? text : type.name();
  std::free(text);
  return name;
}

void TemplatePart::Report(const GameObject* at, const std::string& fault) const {
  const std::string where = at->templateNode ? at->templateNode->Where() : at->name;
  Log(LogLevel::Error, where + ": the field \"" + field + "\" " + fault, "panels");
}
// Makes an inactive object under the root, named after the field.
GameObject* TemplatePart::StandIn(GameObject* root) const {
  const auto object = GameObject::Create(field, root);
  object->SetActive(false);
  return object;
}

template <class T>
static bool ReadNumber(const std::string& text, T& into) {
  T value{};
  const auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), value);
  // The whole text must be a number: "12px" and an empty text fail, and the target keeps its old
  // value.
  if (error != std::errc() || end != text.data() + text.size()) return false;
  into = value;
  return true;
}
bool ReadTemplateValue(const std::string& text, int& into) { return ReadNumber(text, into); }
bool ReadTemplateValue(const std::string& text, float& into) { return ReadNumber(text, into); }
bool ReadTemplateValue(const std::string& text, bool& into) {
  // Unlike with numbers, the target becomes false even if the text is neither word and the call
  // fails.
  into = text == "true";
  return into || text == "false";
}
bool ReadTemplateValue(const std::string& text, std::string& into) {
  into = text;
  return true;
}
