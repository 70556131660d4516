# zorna_content(TARGET): packs the pictures and letters that the client brings along into a target's resources.

# Debian's Python, which has the font tools.
find_program(DEBIAN_PYTHON python3 PATHS /usr/bin NO_DEFAULT_PATH REQUIRED)
set(INTER /usr/share/fonts/opentype/inter CACHE PATH "The folder of Inter's font files")
set(CONTENT ${CMAKE_CURRENT_LIST_DIR})

function(zorna_content target)
  set(modules ${PROJECT_SOURCE_DIR}/node_modules)
  set(theme ${PROJECT_SOURCE_DIR}/src/ui/kit/theme/Theme.qml)
  file(GLOB tables CONFIGURE_DEPENDS ${CONTENT}/sprites/*.txt)
  file(GLOB drawings CONFIGURE_DEPENDS ${CONTENT}/drawings/*.svg)
  set(sprites ${CMAKE_CURRENT_BINARY_DIR}/sprites.tsv)
  add_custom_command(OUTPUT ${sprites}
    COMMAND ${DEBIAN_PYTHON} ${CONTENT}/pack-sprites.py ${modules} ${theme} ${sprites} ${tables}
    DEPENDS ${CONTENT}/pack-sprites.py ${tables} ${drawings} ${theme} ${PROJECT_SOURCE_DIR}/package-lock.json
    COMMENT "Packing sprites")

  set(letters ${modules}/@fortawesome/fontawesome-free/webfonts/fa-solid-900.ttf)
  set(figures)
  foreach(weight Regular SemiBold Bold)
    list(APPEND letters ${INTER}/Inter-${weight}.otf)
    list(APPEND figures ${CMAKE_CURRENT_BINARY_DIR}/InterFigures-${weight}.otf)
  endforeach()
  add_custom_command(OUTPUT ${figures}
    COMMAND ${DEBIAN_PYTHON} ${CONTENT}/pack-fonts.py ${INTER} ${CMAKE_CURRENT_BINARY_DIR}
    DEPENDS ${CONTENT}/pack-fonts.py
    COMMENT "Packing fonts")

  foreach(file IN LISTS letters figures)
    get_filename_component(name ${file} NAME)
    set_source_files_properties(${file} PROPERTIES QT_RESOURCE_ALIAS fonts/${name})
  endforeach()
  set(licences ${CMAKE_CURRENT_BINARY_DIR}/licences.json)
  add_custom_command(OUTPUT ${licences}
    COMMAND ${DEBIAN_PYTHON} ${CONTENT}/pack-licences.py ${CONTENT}/LICENSES.md ${licences}
    DEPENDS ${CONTENT}/pack-licences.py ${CONTENT}/LICENSES.md)
  set(credits ${CONTENT}/documents/credits.json)
  set(rules ${CONTENT}/documents/rules.json)
  set_source_files_properties(${credits} PROPERTIES QT_RESOURCE_ALIAS credits.json)
  set_source_files_properties(${rules} PROPERTIES QT_RESOURCE_ALIAS rules.json)
  set_source_files_properties(${sprites} PROPERTIES QT_RESOURCE_ALIAS sprites.tsv)
  set_source_files_properties(${licences} PROPERTIES QT_RESOURCE_ALIAS licences.json)
  set_source_files_properties(${sprites} ${figures} ${licences} PROPERTIES GENERATED TRUE)
  zorna_resources(${target} content ${sprites} ${letters} ${figures} ${credits} ${rules} ${licences})
endfunction()
