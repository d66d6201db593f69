#pragma once
#include <string>

#include "engine/outside/OutsideClient.h"

// Surveys that pay credits, on a screen of the client's own. The stand-in shows nothing.
class SurveysClient : public OutsideClient<SurveysClient> {
 public:
  virtual void SetAppUserId(const std::string& /*userId*/) {}
  virtual void ShowSurveys();
};
