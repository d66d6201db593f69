#pragma once
#include <pugixml.hpp>
#include <utility>

namespace localserver {

// A document that is saved with the world. Any access may change it, so each one sets a mark, and only marked documents
// are compared with the world's file after a request.
class KeptDocument {
 public:
  KeptDocument() = default;
  KeptDocument(pugi::xml_document&& other) : document(std::move(other)) {}
  KeptDocument& operator=(pugi::xml_document&& other) {
    Seen() = std::move(other);
    return *this;
  }

  pugi::xml_node first_child() const { return Seen().first_child(); }
  pugi::xml_node child(const char* name) const { return Seen().child(name); }
  pugi::xml_node append_child(const char* name) { return Seen().append_child(name); }
  pugi::xml_node append_copy(const pugi::xml_node& node) { return Seen().append_copy(node); }
  void reset() { Seen().reset(); }
  void reset(const KeptDocument& other) { Seen().reset(other.document); }

  bool TakeMark() const { return std::exchange(isSeen, false); }
  pugi::xml_node ToWrite() const { return document.first_child(); }  // for saving only: sets no mark

 private:
  pugi::xml_document& Seen() const {
    isSeen = true;
    return document;
  }

  mutable pugi::xml_document document;
  mutable bool isSeen = true;
};

}  // namespace localserver
