#pragma once
#include "engine/data/XmlFields.h"

ENUM(ErrorDialogAction, None, Close, Retry, Restart, UpdateClubs, SeeGoals)

// The rules that select the dialog for a failed request: "Config/errorDialogConfig".
struct ErrorDialogConfig {
  static constexpr const char* XmlName = "errorDialogConfig";

  struct Button {
    ErrorDialogAction action = ErrorDialogAction::None;
    std::string label;
    void Fields(XmlFields& f);
  };
  struct Dialog {
    std::string mainText, subText;
    std::vector<Button> buttons;
    void Fields(XmlFields& f);
  };

  // Each member is a pattern for a value: the value itself, "!" + another pattern, "list:a,b" or "regex:pattern". An
  // empty pattern matches everything.
  struct Filter {
    enum class FilterMode { Include, Exclude } mode = FilterMode::Include;
    std::string type, context, transportError, httpStatus, apiError, serverError, isRepeatable, debugMessage;
    void Fields(XmlFields& f);
    static bool Fits(std::string_view matcher, std::string_view text);
  };

  struct Request {
    std::vector<Filter> filters;  // the last one that matches decides
    Dialog dialog;
    void Fields(XmlFields& f);
  };

  Dialog assetErrorDialog;
  std::vector<Request> requests;
  void Fields(XmlFields& f);

  // Returns default rules with a plain dialog if the file can't be read.
  static ErrorDialogConfig Load();
};
