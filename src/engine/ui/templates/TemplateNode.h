#pragma once
#include <string>
#include <string_view>
#include <vector>

struct TemplateNode {
  struct Attribute {
    std::string name, value;
  };

  std::string element, text;
  std::vector<Attribute> attributes;
  std::vector<TemplateNode> children;
  std::string file;
  int line = 0;
  float unit = 1;            // the root's units per template unit
  bool chalk = false;        // it lies on a light surface
  bool chalkInside = false;  // its children lie on one

  const std::string* Find(std::string_view name) const;
  void Set(std::string_view name, std::string value);
  bool HasField(std::string_view field) const;
  std::string Where() const;  // "Panels/ConfirmPanel.xml:12"
};

// Logs a fault in a template, which fails the tests. The panel still shows what it can.
void ReportTemplateFault(const TemplateNode& node, const std::string& fault);
