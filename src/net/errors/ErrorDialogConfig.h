#pragma once
#include "engine/data/XmlFields.h"

ENUM(ErrorDialogAction, None, Close, Retry, Restart, UpdateClubs, SeeGoals)

// Which failure shows which dialog: the packaged rule file "Config/errorDialogConfig".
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

  // Each member is a text that a value must fit: the value itself, "!" + another such text, "list:a,b" or
  // "regex:pattern". Without one, everything fits.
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

  // The packaged file; when it can't be read, rules that show a plain dialog with one button.
  static ErrorDialogConfig Load();
};
