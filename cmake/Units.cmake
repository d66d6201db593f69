# Sets `result` to the units in which the given sources are compiled. A unit includes several sources of one folder;
# cmake/group-sources explains how they are grouped. Units include their sources relative to `root`, so that they
# contain no path of this checkout. Builds with the sanitizers are full builds, which is what --once is for.
function(units_of result root)
  if(ZUZU_SANITIZE)
    set(once --once)
  endif()
  execute_process(COMMAND ${PROJECT_SOURCE_DIR}/cmake/group-sources ${once} ${CMAKE_BINARY_DIR}/units ${root} ${ARGN}
    OUTPUT_VARIABLE units COMMAND_ERROR_IS_FATAL ANY)
  string(REGEX MATCHALL "[^\n]+" units "${units}")
  set(${result} ${units} PARENT_SCOPE)
endfunction()
