# The sources of a folder are compiled together, in units of those that read much the same headers: cmake/group-sources
# says why, and which. `root` is the folder from which the sources are included, so that a unit holds no path of this
# checkout. With the sanitizers everything is built for all tests, while who tries an edit builds without them.
function(units_of result root)
  if(ZUZU_SANITIZE)
    set(once --once)
  endif()
  execute_process(COMMAND ${PROJECT_SOURCE_DIR}/cmake/group-sources ${once} ${CMAKE_BINARY_DIR}/units ${root} ${ARGN}
    OUTPUT_VARIABLE units COMMAND_ERROR_IS_FATAL ANY)
  string(REGEX MATCHALL "[^\n]+" units "${units}")
  set(${result} ${units} PARENT_SCOPE)
endfunction()
